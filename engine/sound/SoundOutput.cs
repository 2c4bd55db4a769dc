using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Concentus;
using SDL;
using static SDL.SDL3;

namespace Engine.Sound;

/// <summary>
/// Drives the mixer: the sound device asks for blocks. The clock does where there is no device yet, or it stands still, so
/// that nothing waits for a sound in vain.
/// </summary>
public sealed unsafe class SoundOutput : IDisposable
{
    const int BlockFrames = 480, BlockMilliseconds = BlockFrames * 1000 / SoundClip.Rate;

    /// <summary>A device that has asked for nothing for so long stands still.</summary>
    const int Patience = 500;

    /// <summary>In milliseconds: so often it looks for a device where there was none. Somebody may have plugged in a headset.</summary>
    const int Retry = 3000;

    /// <summary>Held by whoever mixes.</summary>
    static readonly float[] Block = new float[BlockFrames * 2];

    /// <summary>When the clock has to mix the next block, in the system's milliseconds.</summary>
    static long due;

    readonly bool isSystemReady;
    readonly Thread clock;
    readonly ManualResetEventSlim closed = new(false, spinCount: 0);
    SDL_AudioStream* stream;
    long soughtAt;

    public SoundOutput()
    {
        QuietenSystem();
        // The first reader looks for the system's library.
        ThreadPool.UnsafeQueueUserWorkItem(static _ => OpusCodecFactory.CreateDecoder(SoundClip.Rate, 1).Dispose(), null);
        isSystemReady = SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        due = Environment.TickCount64;
        SeekDevice();
        AppLife.Paused += Hush;
        AppLife.Resumed += Sound;
        clock = new Thread(RunByClock) { IsBackground = true, Name = "sound" };
        clock.Start();
    }

    /// <summary>Once there is one, the system itself follows the player from device to device.</summary>
    void SeekDevice()
    {
        soughtAt = Environment.TickCount64;
        if (!isSystemReady)
            return;
        var spec = new SDL_AudioSpec { format = SDL_AudioFormat.SDL_AUDIO_F32LE, channels = 2, freq = SoundClip.Rate };
        stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &spec, &Fill, 0);
        if (stream is null)
            return;
        if (AppLife.IsPaused)
            Hush();
        SDL_ResumeAudioStreamDevice(stream);
    }

    /// <summary>Where no sound card is, the system's library would fill the console with its search for one.</summary>
    static void QuietenSystem()
    {
        if (NativeLibrary.TryLoad("libasound.so.2", out var library)
            && NativeLibrary.TryGetExport(library, "snd_lib_error_set_handler", out var setHandler))
            ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<nint, int, nint, int, nint, void>, int>)setHandler)(&Ignore);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Ignore(nint file, int line, nint function, int error, nint message) { }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fill(nint _, SDL_AudioStream* stream, int wanted, int total)
    {
        lock (Block)
        {
            for (; wanted > 0; wanted -= Block.Length * sizeof(float))
            {
                SoundMixer.Mix(Block);
                fixed (float* samples = Block)
                    SDL_PutAudioStreamData(stream, (nint)samples, Block.Length * sizeof(float));
            }
            due = Environment.TickCount64 + Patience;
        }
    }

    /// <summary>Nobody wants to hear a game that was put away. It plays on, so that nothing waits for a sound in vain.</summary>
    void Hush() => SDL_SetAudioStreamGain(stream, 0);

    void Sound() => SDL_SetAudioStreamGain(stream, 1);

    void RunByClock()
    {
        while (!closed.Wait(BlockMilliseconds))
        {
            if (stream is null && Environment.TickCount64 - soughtAt > Retry)
                SeekDevice();
            lock (Block)
            {
                // After a stall, or when the machine has slept, the sound goes on instead of catching up.
                due = Math.Max(due, Environment.TickCount64 - Patience);
                for (; due <= Environment.TickCount64; due += BlockMilliseconds)
                    SoundMixer.Mix(Block);
            }
        }
    }

    public void Dispose()
    {
        if (closed.IsSet)
            return;
        closed.Set();
        clock.Join();
        AppLife.Paused -= Hush;
        AppLife.Resumed -= Sound;
        if (stream is null)
            return;
        // A device that stands still would hold up the end of the program.
        Task.Run(() => SDL_DestroyAudioStream(stream)).Wait(Patience);
    }
}
