using Engine.Rendering;

namespace App;

/// <summary>Keeps the game's latest picture in a file, renewed every few seconds.</summary>
sealed class Mirror(GameLoop loop, string file)
{
    const double Seconds = 3;

    double next = Clock.RealNow + Seconds;

    public void Renew()
    {
        if (Clock.RealNow < next)
            return;
        next = Clock.RealNow + Seconds;
        AtomicFile.Write(file, ImageFile.EncodePng(loop.Picture()));
    }
}
