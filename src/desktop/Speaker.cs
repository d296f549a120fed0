using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Orvane.Engine;
using SDL;
using static SDL.SDL3;

namespace Orvane.Desktop;

/// <summary>Lets the mixer's samples sound. Without a device the game goes on in silence until one comes.</summary>
internal sealed unsafe class Speaker : IDisposable
{
    private static AudioMixer? playing;
    private static readonly float[] buffer = new float[4096];
    private readonly AudioMixer mixer;
    private SDL_AudioStream* stream;

    public Speaker(AudioMixer mixer)
    {
        this.mixer = mixer;
        // Until one is open.
        mixer.HasDevice = false;
        // 43 ms ahead. With half of that a busy machine comes too late about once a second, and the sound crackles.
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, "2048");
        if (OperatingSystem.IsLinux())
        {
            // ALSA prints its own complaints where there is no card to open.
            var drivers = Directory.Exists("/dev/snd") ? "pipewire,pulseaudio,alsa,dummy" : "pipewire,pulseaudio,dummy";
            if (string.IsNullOrEmpty(Environment.GetEnvironmentVariable("SDL_AUDIO_DRIVER")))
                SDL_SetHint(SDL_HINT_AUDIO_DRIVER, drivers);
        }
        playing = mixer;
        Open();
    }

    /// <summary>A device has come or gone. Changes between devices SDL follows by itself.</summary>
    public void FollowDevices()
    {
        using var devices = SDL_GetAudioPlaybackDevices();
        if (devices is not { Count: > 0 })
        {
            Close();
            return;
        }
        if (stream is not null)
            return;
        // Only when it starts does SDL always find out which device the system prefers.
        Quit();
        Open();
        // Then it tells of all devices anew. One that can't be opened would be tried again and again.
        SDL_PumpEvents();
        SDL_FlushEvent((uint)SDL_EventType.SDL_EVENT_AUDIO_DEVICE_ADDED);
    }

    // SDL takes leave of a lost device when it next looks for events. Had the sound part ended by then, it would look for that device
    // in freed memory, and the game would crash or hang. So it looks for events while the last stream is removed: no device comes or
    // goes any more, and all are still there.
    private static void Quit()
    {
        var last = SDL_CreateAudioStream(null, null);
        SDL_SetPointerPropertyWithCleanup(SDL_GetAudioStreamProperties(last), "last", 1, &TakeLeave, 0);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void TakeLeave(nint user, nint value) => SDL_PumpEvents();

    private void Open()
    {
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
        {
            Log.Info($"no sound: {SDL_GetError()}");
            return;
        }
        var wanted = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = 48000 };
        stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &wanted, &Feed, 0);
        if (stream is null)
        {
            Log.Info($"no sound: {SDL_GetError()}");
            return;
        }
        mixer.HasDevice = true;
        SDL_ResumeAudioStreamDevice(stream);
    }

    private void Close()
    {
        if (stream is not null)
            SDL_DestroyAudioStream(stream);
        stream = null;
        mixer.HasDevice = false;
    }

    public void Dispose()
    {
        Close();
        playing = null;
    }

    // Called on SDL's own thread, whenever the device wants more.
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Feed(nint user, SDL_AudioStream* stream, int bytes, int total)
    {
        while (bytes > 0 && playing is { } mixer)
        {
            var samples = Math.Min(buffer.Length, (bytes + sizeof(float) - 1) / sizeof(float));
            samples += samples % 2;
            mixer.Fill(buffer.AsSpan(0, samples));
            fixed (float* data = buffer)
                SDL_PutAudioStreamData(stream, (nint)data, samples * sizeof(float));
            bytes -= samples * sizeof(float);
        }
    }
}
