using System.Runtime.InteropServices;
using Orvane.Engine;
using SDL;
using static SDL.SDL3;

namespace Orvane.Desktop;

/// <summary>The notifications of the system. The native library has them, its binding doesn't yet.</summary>
internal sealed unsafe partial class Notifications : IDisposable
{
    private bool? available;
    private SDL_Surface* icon;

    /// <summary>Keeps a copy of a picture to show with the words.</summary>
    public void SetIcon(SDL_Surface* picture) => icon = SDL_DuplicateSurface(picture);

    /// <summary>The first question may make the system ask the player for the permission.</summary>
    public bool Available
    {
        get
        {
            if (available is { } known)
                return known;
            available = SDL_RequestNotificationPermission();
            // A machine without them is no fault.
            if (available == false)
                Log.Warning(Problem);
            return available.Value;
        }
    }

    public uint Show(Notice notice)
    {
        var id = SDL_ShowNotification(notice.Title, notice.Text, icon, null, 0);
        if (id == 0)
            Log.ErrorOnce(Problem);
        return id;
    }

    public void Remove(uint id) => SDL_RemoveNotification(id);
    public void Dispose() => SDL_DestroySurface(icon);

    private static string Problem => $"notifications can't be shown: {SDL_GetError()}";

    [LibraryImport("SDL3")]
    [return: MarshalAs(UnmanagedType.I1)]
    private static partial bool SDL_RequestNotificationPermission();

    [LibraryImport("SDL3", StringMarshalling = StringMarshalling.Utf8)]
    private static partial uint SDL_ShowNotification(string title, string message, SDL_Surface* image, void* actions, int actionCount);

    [LibraryImport("SDL3")]
    [return: MarshalAs(UnmanagedType.I1)]
    private static partial bool SDL_RemoveNotification(uint id);
}
