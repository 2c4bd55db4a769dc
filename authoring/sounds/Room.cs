using Engine.Sound;

namespace Authoring.Sounds;

/// <summary>
/// A small wooden room: four echoes that feed each other, a little different on each
/// side. What goes in is smeared first, so that no knock flutters.
/// </summary>
static class Room
{
    /// <summary>How much comes back each time: in a small room, and where paper walls stand open to the garden.</summary>
    public const float Small = 0.78f, Open = 0.86f;

    /// <summary>Adds the room's answer. A loop is heard twice, so that its end sounds on into its beginning.</summary>
    public static void Add(float[] left, float[] right, float[] send, bool loops, float echo = Small)
    {
        var a = new Echo(1423, echo);
        var b = new Echo(1789, echo);
        var c = new Echo(2137, echo);
        var d = new Echo(2531, echo);
        var first = new Spread(151);
        var second = new Spread(233);
        var third = new Spread(367);
        var last = new Spread(523);
        for (var round = loops ? 0 : 1; round < 2; round++)
            for (var i = 0; i < send.Length; i++)
            {
                var sent = last.Pass(third.Pass(second.Pass(first.Pass(send[i]))));
                var fromA = a.Heard;
                var fromB = b.Heard;
                var fromC = c.Heard;
                var fromD = d.Heard;
                var half = (fromA + fromB + fromC + fromD) * 0.5f;
                a.Send(sent, fromA - half);
                b.Send(sent, fromB - half);
                c.Send(sent, fromC - half);
                d.Send(sent, fromD - half);
                if (round == 0)
                    continue;
                left[i] += (fromA + fromC) * 0.35f + sent * 0.12f;
                right[i] += (fromB + fromD) * 0.35f + second.Heard * 0.12f;
            }
    }

    /// <summary>Makes many small knocks of one, as loud together.</summary>
    struct Spread(int delay)
    {
        const float Share = 0.6f;

        readonly float[] line = new float[delay * SoundClip.Rate / 44100];
        int place;

        public readonly float Heard => line[place];

        public float Pass(float sound)
        {
            var (old, now) = (line[place], sound + line[place] * Share);
            line[place] = now;
            if (++place == line.Length)
                place = 0;
            return old - now * Share;
        }
    }

    /// <summary>What is sent in comes back after a while; what comes back goes round again, duller each time.</summary>
    struct Echo(int delay, float share)
    {
        readonly float[] line = new float[delay * SoundClip.Rate / 44100];
        int place;
        float dull;

        public readonly float Heard => line[place];

        public void Send(float sound, float back)
        {
            dull += (back * share - dull) * 0.55f;
            line[place] = sound + dull;
            if (++place == line.Length)
                place = 0;
        }
    }
}
