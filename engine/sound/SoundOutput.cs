using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine.Sound;

/// <summary>Drives the mixer: the sound device asks for blocks, or the clock does where there is no device.</summary>
public sealed unsafe class SoundOutput : IDisposable
{
    const int BlockFrames = 480;

    static readonly float[] Block = new float[BlockFrames * 2];

    readonly SDL_AudioStream* stream;
    readonly Thread? clock;
    volatile bool closed;

    public SoundOutput()
    {
        QuietenSystem();
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
        {
            var spec = new SDL_AudioSpec { format = SDL_AudioFormat.SDL_AUDIO_F32LE, channels = 2, freq = SoundClip.Rate };
            stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &spec, &Fill, 0);
        }
        if (stream is not null)
        {
            SDL_ResumeAudioStreamDevice(stream);
            AppLife.Paused += Hush;
            AppLife.Resumed += Sound;
            return;
        }
        clock = new Thread(RunByClock) { IsBackground = true, Name = "sound" };
        clock.Start();
    }

    /// <summary>Where no sound card is, the system's library would fill the console with its search for one.</summary>
    static void QuietenSystem()
    {
        if (NativeLibrary.TryLoad("libasound.so.2", out var library) && NativeLibrary.TryGetExport(library, "snd_lib_error_set_handler", out var setHandler))
            ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<nint, int, nint, int, nint, void>, int>)setHandler)(&Ignore);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Ignore(nint file, int line, nint function, int error, nint message) { }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fill(nint _, SDL_AudioStream* stream, int wanted, int total)
    {
        for (; wanted > 0; wanted -= Block.Length * sizeof(float))
        {
            SoundMixer.Mix(Block);
            fixed (float* samples = Block)
                SDL_PutAudioStreamData(stream, (nint)samples, Block.Length * sizeof(float));
        }
    }

    /// <summary>Nobody wants to hear a game that was put away. It plays on, so that nothing waits for a sound in vain.</summary>
    void Hush() => SDL_SetAudioStreamGain(stream, 0);

    void Sound() => SDL_SetAudioStreamGain(stream, 1);

    void RunByClock()
    {
        var started = Stopwatch.GetTimestamp();
        var mixed = 0L;
        while (!closed)
        {
            var due = (long)(Stopwatch.GetElapsedTime(started).TotalSeconds * SoundClip.Rate);
            for (; mixed < due && !closed; mixed += BlockFrames)
                SoundMixer.Mix(Block);
            Thread.Sleep(5);
        }
    }

    public void Dispose()
    {
        if (closed)
            return;
        closed = true;
        clock?.Join();
        if (stream is null)
            return;
        AppLife.Paused -= Hush;
        AppLife.Resumed -= Sound;
        SDL_DestroyAudioStream(stream);
    }
}
