using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using Tolvik.Engine;

namespace Tolvik.Desktop;

/// <summary>
/// Plays the game's sounds. All of it happens on a thread of its own, and samples are read beside that: opening the
/// device and reading a tune take time that no frame has. Without a device the orders are taken and nothing is heard;
/// once there is one, the game tells anew what plays.
/// </summary>
internal sealed unsafe class Speaker : IDisposable
{
    /// <summary>Milliseconds between two looks at the device, and at how far the long sounds have been heard.</summary>
    private const int Looking = 500;

    /// <summary>Milliseconds between two searches for a device.</summary>
    private const int Searching = 5000;

    private readonly BlockingCollection<Action> orders = [];
    private readonly Thread thread;
    private readonly Dictionary<int, Voice> voices = [];
    private readonly ConditionalWeakTable<AudioClip, Recording> recordings = [];
    private nint device, context;
    private bool resting, hasNewDevice;
    private long nextSearch;
    private int lastHandle;

    /// <summary>One sound being played, or waiting for its samples.</summary>
    private sealed class Voice
    {
        public float Volume, Pitch;
        public bool Paused;

        /// <summary>0 until the samples are there.</summary>
        public uint Source;

        /// <summary>Held so that the samples outlive the clip.</summary>
        public Recording? Recording;

        /// <summary>In place of a recording, for what is read while it plays.</summary>
        public LongSound? Long;
    }

    /// <summary>A sound's samples as the device holds them.</summary>
    private sealed class Recording(uint buffer) : IDisposable
    {
        public uint Buffer => buffer;

        ~Recording() => Dispose();

        public void Dispose()
        {
            GC.SuppressFinalize(this);
            var old = buffer;
            OpenAl.DeleteBuffers(1, &old);
        }
    }

    public Speaker()
    {
        thread = new(Work) { IsBackground = true, Name = "Sound" };
        thread.Start();
    }

    public int Play(AudioClip clip, float volume, float pitch, bool loop, float fromSecond)
    {
        var handle = ++lastHandle;
        Tell(() =>
        {
            EndFinished();
            voices.Add(handle, new() { Volume = volume, Pitch = pitch });
            if (recordings.TryGetValue(clip, out _))
                Start(handle, clip, null, loop, fromSecond);
            else
                ThreadPool.QueueUserWorkItem(_ =>
                {
                    if (clip.Open() is { } reader)
                        Tell(() => Start(handle, clip, reader, loop, fromSecond));
                    else if (clip.Samples is { Data.Length: > 0 })
                        Tell(() => Start(handle, clip, null, loop, fromSecond));
                });
        });
        return handle;
    }

    public void Change(int handle, float volume, float pitch) => Order(handle, voice =>
    {
        (voice.Volume, voice.Pitch) = (volume, pitch);
        Apply(voice);
    });

    public void Pause(int handle, bool paused) => Order(handle, voice =>
    {
        voice.Paused = paused;
        PauseOrPlay(voice);
    });

    public void Stop(int handle) => Order(handle, voice =>
    {
        voices.Remove(handle);
        End(voice);
    });

    /// <summary>Holds all sounds while the window is put away.</summary>
    public void Rest(bool rest) => Tell(() =>
    {
        resting = rest;
        foreach (var voice in voices.Values)
            PauseOrPlay(voice);
    });

    /// <summary>True once for each device that was found in the middle of the game: it doesn't know yet what plays.</summary>
    public bool TakeNewDevice() => Interlocked.Exchange(ref hasNewDevice, false);

    /// <summary>Frees all samples that aren't being played. They are read again when needed.</summary>
    public void ForgetUnheard() => Tell(Forget);

    private void Forget()
    {
        EndFinished();
        var heard = voices.Values.Select(static voice => voice.Recording).ToHashSet();
        foreach (var (clip, recording) in recordings.ToArray())
            if (!heard.Contains(recording))
            {
                recordings.Remove(clip);
                recording.Dispose();
            }
    }

    private void Tell(Action order)
    {
        try
        {
            orders.Add(order);
        }
        catch (InvalidOperationException)
        {
            // The window is closing: nobody listens any more.
        }
    }

    private void Order(int handle, Action<Voice> change) => Tell(() =>
    {
        if (voices.TryGetValue(handle, out var voice))
            change(voice);
    });

    private void Work()
    {
        Open();
        for (Action? order = null; !orders.IsCompleted; orders.TryTake(out order, Looking))
            if (Hears())
            {
                order?.Invoke();
                Refill();
            }
        Close();
    }

    private void Refill()
    {
        foreach (var voice in voices.Values)
        {
            if (voice.Long is not { IsRead: false })
                continue;
            voice.Long.Refill();
            // The computer was so busy that it ran dry.
            if (State(voice) == OpenAl.Stopped && !voice.Paused && !resting)
                OpenAl.Play(voice.Source);
        }
    }

    /// <summary>Whether there is a device. If it was pulled out, or the system now plays on another one, it is looked for.</summary>
    private bool Hears()
    {
        if (!OpenAl.TakeChange())
        {
            if (context != 0 && OpenAl.IsConnected(device))
                return true;
            if (Environment.TickCount64 < nextSearch)
                return false;
        }
        Close();
        Open();
        // That may have taken long: what was ordered meanwhile would now be heard all at once.
        while (orders.TryTake(out _)) { }
        Volatile.Write(ref hasNewDevice, context != 0);
        return false;
    }

    private void Open()
    {
        try
        {
            device = OpenAl.OpenDevice(0);
            context = device == 0 ? 0 : OpenAl.CreateContext(device, 0);
            OpenAl.MakeContextCurrent(context);
            OpenAl.WatchChanges();
        }
        catch (Exception missing) when (missing is DllNotFoundException or EntryPointNotFoundException)
        {
            // Nothing will ever be heard.
        }
        if (context == 0)
            OpenAl.Hush();
        nextSearch = Environment.TickCount64 + Searching;
    }

    private void Start(int handle, AudioClip clip, SoundReader? reader, bool loop, float fromSecond)
    {
        uint source = 0;
        OpenAl.GetError();
        // It may have been stopped again while its samples were read.
        if (voices.TryGetValue(handle, out var voice))
            OpenAl.GenSources(1, &source);
        // More sounds at once than the device can mix: this one goes unheard.
        if (voice is null || OpenAl.GetError() != 0)
        {
            reader?.Dispose();
            return;
        }
        voice.Source = source;
        OpenAl.Source(source, OpenAl.DirectChannels, 1);
        if (reader is null)
        {
            voice.Recording = recordings.GetValue(clip, Record);
            OpenAl.Source(source, OpenAl.Buffer, (int)voice.Recording.Buffer);
            OpenAl.Source(source, OpenAl.Looping, loop ? 1 : 0);
            if (fromSecond > 0)
                OpenAl.Source(source, OpenAl.SecondOffset, fromSecond);
        }
        else
        {
            reader.GoTo(fromSecond);
            voice.Long = new(reader, source, loop);
        }
        Apply(voice);
        PauseOrPlay(voice);
    }

    private static Recording Record(AudioClip clip)
    {
        var samples = clip.Samples!;
        uint buffer;
        OpenAl.GenBuffers(1, &buffer);
        fixed (short* data = samples.Data)
            OpenAl.BufferData(buffer, samples.Channels == 2 ? OpenAl.Stereo16 : OpenAl.Mono16, data, samples.Data.Length * 2, samples.Rate);
        return new(buffer);
    }

    private static void Apply(Voice voice)
    {
        if (voice.Source == 0)
            return;
        OpenAl.Source(voice.Source, OpenAl.Gain, Math.Max(0, voice.Volume));
        OpenAl.Source(voice.Source, OpenAl.Pitch, Math.Max(0.01f, voice.Pitch));
    }

    private void PauseOrPlay(Voice voice)
    {
        var state = State(voice);
        if (state is 0 or OpenAl.Stopped)
            return;
        if (voice.Paused || resting)
            OpenAl.Pause(voice.Source);
        else if (state != OpenAl.Playing)
            OpenAl.Play(voice.Source);
    }

    /// <summary>The device's word for what the sound does; 0 while its samples aren't there.</summary>
    private static int State(Voice voice)
    {
        var state = 0;
        if (voice.Source != 0)
            OpenAl.GetSource(voice.Source, OpenAl.State, out state);
        return state;
    }

    private void EndFinished()
    {
        foreach (var (handle, voice) in voices)
            if (State(voice) == OpenAl.Stopped && voice.Long is not { IsRead: false })
            {
                voices.Remove(handle);
                End(voice);
            }
    }

    private static void End(Voice voice)
    {
        var source = voice.Source;
        if (source == 0)
            return;
        OpenAl.Stop(source);
        OpenAl.DeleteSources(1, &source);
        voice.Long?.Dispose();
    }

    private void Close()
    {
        if (device == 0)
            return;
        foreach (var voice in voices.Values)
            End(voice);
        voices.Clear();
        Forget();
        // The next device is told nothing before the window is back.
        resting = false;
        OpenAl.MakeContextCurrent(0);
        OpenAl.DestroyContext(context);
        OpenAl.CloseDevice(device);
    }

    public void Dispose()
    {
        orders.CompleteAdding();
        thread.Join(TimeSpan.FromSeconds(1));
    }
}
