/*
 * Turns SDL's queued events into calls on the game's Pointer and into changes of the host's state:
 * paused, full screen, uncovered. Loop calls ReadEvents at the start of each pass, before it looks
 * at Quitting and IsPaused, and FollowTextField later in the pass, just before the frame.
 * Positions go through ToScreen on their way in; ToWindow leads back, for the place of the text
 * field. Everything here calls SDL and so belongs on the thread that runs Loop.
 */
using System.Numerics;
using Orvane.Engine;
using SDL;
using static SDL.SDL3;

namespace Orvane.Desktop;

// What the window and the system tell: mouse, keys, text fields, sound devices.
public sealed unsafe partial class DesktopHost
{
    // A press so soon after another is the same one under X, told twice. The release doesn't count: there events have the time at
    // which they are read, and after a slow frame that is the same for a release and the next press. Elsewhere each press counts:
    // a worn button may bounce as a swipe begins.
    private const ulong Bounce = 40 * SDL_NS_PER_MS;

    /// <summary>
    /// Whether SDL's text input was last switched on; FollowTextField alone changes it.
    /// </summary>
    private bool typing;
    private Vector2 pointer;
    /// <summary>
    /// SDL's time, in nanoseconds, of the last press that was passed on.
    /// </summary>
    private ulong pressedAt;

    private void ReadEvents()
    {
        SDL_Event e;
        while (SDL_PollEvent(&e))
        {
            // Any event counts, the system's own too, and restarts the sixty seconds after which
            // Pace goes to rest.
            pace.Enliven();
            switch (e.Type)
            {
                case SDL_EventType.SDL_EVENT_QUIT or SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED:
                    CloseWindow();
                    // What the game wants to know first must be seen.
                    if (!Quitting && IsPaused)
                        SDL_RestoreWindow(window);
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED:
                // The condition belongs to OCCLUDED alone: a minimised window pauses the game on
                // every system.
                case SDL_EventType.SDL_EVENT_WINDOW_OCCLUDED when tellsOnlySight:
                    SetPaused(true);
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_RESTORED or SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED or SDL_EventType.SDL_EVENT_WINDOW_SHOWN:
                    SetPaused(false);
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED:
                    // Makes Present draw the picture even if nothing in it has changed; it stays
                    // set until one has been drawn.
                    uncovered = true;
                    if (tellsOnlySight)
                        SetPaused(false);
                    break;
                case SDL_EventType.SDL_EVENT_NOTIFICATION_ACTION_INVOKED:
                    Notices.Clicked = IsPaused;
                    SDL_RestoreWindow(window);
                    SDL_RaiseWindow(window);
                    break;
                case SDL_EventType.SDL_EVENT_AUDIO_DEVICE_ADDED or SDL_EventType.SDL_EVENT_AUDIO_DEVICE_REMOVED:
                    speaker?.FollowDevices();
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                    Pointer.Cancel();
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_ENTER_FULLSCREEN:
                    // Sets the field, not the property, which would ask SDL for the change that
                    // has just happened. Nor is it stored: only F11 does that.
                    fullScreen = true;
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_LEAVE_FULLSCREEN:
                    fullScreen = false;
                    break;
                case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                    Pointer.Move(pointer = ToScreen(e.motion.x, e.motion.y));
                    break;
                // A press that is dropped leaves pressedAt alone. After one at 100 ms, another at
                // 130 ms is dropped, but one at 145 ms counts, being 45 ms after the first.
                case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when e.button.Button == SDLButton.SDL_BUTTON_LEFT && !(tellsTwice && e.button.timestamp - pressedAt <= Bounce):
                    Pointer.Press(pointer = ToScreen(e.button.x, e.button.y));
                    pressedAt = e.button.timestamp;
                    break;
                case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when e.button.Button == SDLButton.SDL_BUTTON_LEFT:
                    // The release has a position of its own, so the pointer goes there before it
                    // lets go.
                    Pointer.Move(ToScreen(e.button.x, e.button.y));
                    Pointer.Release();
                    break;
                case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                    // Turns at the last place that a motion or a press has left in the field.
                    Pointer.Wheel(pointer, new(e.wheel.x, e.wheel.y));
                    break;
                case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                    Pointer.Type(e.text.GetText() ?? "");
                    break;
                case SDL_EventType.SDL_EVENT_KEY_DOWN:
                    KeyDown(e.key);
                    break;
            }
        }
    }

    private void KeyDown(SDL_KeyboardEvent e)
    {
        // Must come before the range below, which includes F11.
        if (e.key == SDL_Keycode.SDLK_F11)
        {
            if (e.repeat)
                return;
            FullScreen = !FullScreen;
            KeyValueStore.Set(FullScreenKey, FullScreen ? 1 : 0);
        }
        else if (e.key is >= SDL_Keycode.SDLK_F1 and <= SDL_Keycode.SDLK_F12)
        {
            // F3 becomes Key.F1 + 2, so Key must list its function keys in sequence.
            if (!e.repeat)
                Pointer.Press(Key.F1 + (int)(e.key - SDL_Keycode.SDLK_F1));
        }
        else if (e.key == SDL_Keycode.SDLK_ESCAPE)
        {
            if (!e.repeat)
                Pointer.Press(Key.Escape);
        }
        else if (Pointer.Focus is not null)
            Edit(e);
    }

    /// <summary>
    /// Gets repeats as well, so a key held down goes on deleting or moving. Letters without the
    /// command key match no case: they arrive as TEXT_INPUT.
    /// </summary>
    private void Edit(SDL_KeyboardEvent e)
    {
        var shift = (e.mod & SDL_Keymod.SDL_KMOD_SHIFT) != 0;
        var command = (e.mod & (OperatingSystem.IsMacOS() ? SDL_Keymod.SDL_KMOD_GUI : SDL_Keymod.SDL_KMOD_CTRL)) != 0;
        switch (e.key)
        {
            case SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_KP_ENTER: Pointer.Type("\n"); break;
            case SDL_Keycode.SDLK_BACKSPACE: Pointer.Type("\b"); break;
            case SDL_Keycode.SDLK_TAB: Pointer.Tab(back: shift); break;
            case SDL_Keycode.SDLK_DELETE: Pointer.Press(TextKey.Delete, shift); break;
            case SDL_Keycode.SDLK_LEFT: Pointer.Press(TextKey.Left, shift); break;
            case SDL_Keycode.SDLK_RIGHT: Pointer.Press(TextKey.Right, shift); break;
            case SDL_Keycode.SDLK_HOME: Pointer.Press(TextKey.Home, shift); break;
            case SDL_Keycode.SDLK_END: Pointer.Press(TextKey.End, shift); break;
            case SDL_Keycode.SDLK_A when command: Pointer.Press(TextKey.SelectAll, shift); break;
            case SDL_Keycode.SDLK_C when command: Pointer.Press(TextKey.Copy, shift); break;
            case SDL_Keycode.SDLK_X when command: Pointer.Press(TextKey.Cut, shift); break;
            case SDL_Keycode.SDLK_V when command: Pointer.Press(TextKey.Paste, shift); break;
        }
    }

    // From the window's own units, y down, to the canvas.
    private Vector2 ToScreen(float x, float y)
    {
        var (place, density) = CanvasPlace();
        // With density 2 and a canvas 1440 pixels high whose Bottom is 1440, y = 180 is pixel 360
        // and gives 0.75 of Screen.Height. Points on the bars beside the canvas come out below 0
        // or beyond the screen's size.
        return new((x * density - place.Left) / place.Width * Screen.Width, (place.Bottom - y * density) / place.Height * Screen.Height);
    }

    /// <summary>
    /// The inverse of ToScreen; change both together.
    /// </summary>
    private (float X, float Y) ToWindow(Vector2 screenPoint)
    {
        var (place, density) = CanvasPlace();
        return ((place.Left + screenPoint.X / Screen.Width * place.Width) / density, (place.Bottom - screenPoint.Y / Screen.Height * place.Height) / density);
    }

    /// <summary>
    /// In pixels, as Window is. Asked anew each time, so a resized window or another density needs
    /// no notice.
    /// </summary>
    private (SkiaSharp.SKRectI Place, float Density) CanvasPlace()
    {
        var size = Window;
        return (Painter.PlaceOn((int)size.X, (int)size.Y), SDL_GetWindowPixelDensity(window));
    }

    // Text input is on only while a field is being edited: an input method would take the keys otherwise. It shows its
    // suggestions beside the field.
    private void FollowTextField()
    {
        if (typing == (Pointer.Focus is not null))
            return;
        typing = !typing;
        if (typing)
        {
            var place = Pointer.Focus!.Place;
            // The canvas counts y upwards, so the field's upper edge is Y + Height. Swapped
            // corners would give the area a negative height.
            var (left, top) = ToWindow(new(place.X, place.Y + place.Height));
            var (right, bottom) = ToWindow(new(place.X + place.Width, place.Y));
            var area = new SDL_Rect { x = (int)left, y = (int)top, w = (int)(right - left), h = (int)(bottom - top) };
            SDL_SetTextInputArea(window, &area, 0);
        }
        if (typing)
            SDL_StartTextInput(window);
        else
            SDL_StopTextInput(window);
    }
}
