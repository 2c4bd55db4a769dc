using Engine.Sound;

namespace Authoring.Sounds;

/// <summary>Lets through what lies around one frequency, as a box of wood or an open mouth does.</summary>
sealed class Formant
{
    double b0, a1, a2, x1, x2, y1, y2;

    public Formant(double frequency, double width) => Tune(frequency, width);

    public void Tune(double frequency, double width)
    {
        var turn = Math.Tau * frequency / SoundClip.Rate;
        var alpha = Math.Sin(turn) * width / (2 * frequency);
        (b0, a1, a2) = (alpha / (1 + alpha), -2 * Math.Cos(turn) / (1 + alpha), (1 - alpha) / (1 + alpha));
    }

    public float Pass(float x)
    {
        var y = b0 * (x - x2) - a1 * y1 - a2 * y2;
        (x2, x1, y2, y1) = (x1, x, y1, y);
        return (float)y;
    }
}
