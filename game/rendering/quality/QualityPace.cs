namespace Mewkin2;

/// <summary>
/// Finds the quality that a machine can draw in time. It goes by how long frames take, so that it serves old laptops, virtual
/// machines and remote desktops alike, whatever their driver is called.
/// </summary>
public sealed class QualityPace
{
    /// <summary>In seconds: frames that take longer look slow, and shorter ones leave room for a finer picture.</summary>
    const float Slow = 0.03f, Quick = 0.02f;

    /// <summary>So many slow seconds in a row are no accident.</summary>
    const int Patience = 5;

    /// <summary>So many quick seconds in a row are worth a try, twice as many after each that failed.</summary>
    const int FirstRoom = 60, MostRoom = 3600;

    /// <summary>
    /// A simpler picture that takes more than this part of the time isn't worth it: something
    /// else holds up the game. It isn't tried again for so many seconds.
    /// </summary>
    const float Gain = 0.9f;
    const int Rest = 1800;

    /// <summary>The first seconds on an island are slow on any machine.</summary>
    const int Settling = 15;

    int slow, quick, room = FirstRoom, resting = Settling;
    bool wasRaised;

    /// <summary>How long a frame took when the picture became simpler just now.</summary>
    float before;

    /// <summary>To be asked once a second.</summary>
    /// <param name="level">What there is now.</param>
    /// <param name="frame">How long a frame takes, in seconds.</param>
    /// <param name="wanted">How long it takes where nothing is late.</param>
    /// <returns>What there should be.</returns>
    public QualityManager.Level Judge(QualityManager.Level level, float frame, float wanted)
    {
        resting--;
        slow = frame > Math.Max(Slow, 1.5f * wanted) ? slow + 1 : 0;
        quick = frame < Math.Max(Quick, 1.2f * wanted) ? quick + 1 : 0;
        if (slow == 0)
            before = 0;
        if (slow >= Patience && resting <= 0)
            return Simplify(level, frame);
        if (quick < room || level == QualityManager.Level.Best)
            return level;
        (quick, wasRaised) = (0, true);
        return level - 1;
    }

    QualityManager.Level Simplify(QualityManager.Level level, float frame)
    {
        slow = 0;
        if (frame > before * Gain && before > 0)
        {
            (before, resting) = (0, Rest);
            return level - 1;
        }
        if (level == QualityManager.Level.Low)
            return level;
        if (wasRaised)
            room = Math.Min(room * 2, MostRoom);
        (before, wasRaised) = (frame, false);
        return level + 1;
    }
}
