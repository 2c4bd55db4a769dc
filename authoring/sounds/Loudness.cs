using Engine.Sound;

namespace Authoring.Sounds;

/// <summary>How loud a sound seems: ears hardly notice what is very low, and sharpen what lies above the voice.</summary>
static class Loudness
{
    const int Block = SoundClip.Rate / 20, BlocksOfMoment = 4;

    /// <summary>Of a short sound: its loudest fifth of a second, so that a knock may peak higher than a note that is held.</summary>
    public static double OfMoment(float[] sound)
    {
        var power = Heard(sound);
        var loudest = 0.0;
        for (var first = 0; first < power.Length; first++)
            loudest = Math.Max(loudest, power.Skip(first).Take(BlocksOfMoment).Sum() / BlocksOfMoment);
        return Math.Sqrt(loudest);
    }

    /// <summary>Of a piece of music, as it is on average where it doesn't rest.</summary>
    public static double OfPiece(float[] left, float[] right)
    {
        var power = Of(left, right);
        var rest = power.Average() / 10;
        return Math.Sqrt(power.Where(p => p >= rest).Average());
    }

    /// <summary>The power of each twentieth of a second.</summary>
    public static double[] Of(float[] left, float[] right) => [.. Heard(left).Zip(Heard(right), static (l, r) => l + r)];

    /// <summary>The power of each block as it reaches the ear.</summary>
    static double[] Heard(float[] sound)
    {
        var power = new double[(sound.Length + Block - 1) / Block];
        // The head in front of the ears lifts what is high; the ears cut off what is low.
        var (head, ear) = (new Filter(1.53512, -2.69170, 1.19839, -1.69066, 0.73248), new Filter(1, -2, 1, -1.99005, 0.99007));
        for (var i = 0; i < sound.Length; i++)
        {
            var heard = ear.Pass(head.Pass(sound[i]));
            power[i / Block] += heard * heard / Block;
        }
        return power;
    }

    struct Filter(double b0, double b1, double b2, double a1, double a2)
    {
        double first, second;

        public double Pass(double x)
        {
            var y = b0 * x + first;
            (first, second) = (b1 * x - a1 * y + second, b2 * x - a2 * y);
            return y;
        }
    }
}
