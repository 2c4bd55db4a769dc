using Engine.Sound;

namespace Authoring.Sounds;

/// <summary>A small wooden room: four echoes that feed each other, a little different on each side.</summary>
static class Room
{
    static readonly int[] Delays = [1423, 1789, 2137, 2531];

    /// <summary>Adds the room's answer. A loop is heard twice, so that its end sounds on into its beginning.</summary>
    public static void Add(float[] left, float[] right, float[] send, bool loops)
    {
        var lines = Delays.Select(d => new float[d * SoundClip.Rate / 44100]).ToArray();
        var places = new int[4];
        var dull = new float[4];
        var heard = new float[4];
        for (var round = loops ? 0 : 1; round < 2; round++)
            for (var i = 0; i < send.Length; i++)
            {
                var sum = 0f;
                for (var l = 0; l < 4; l++)
                {
                    heard[l] = lines[l][places[l]];
                    sum += heard[l];
                }
                for (var l = 0; l < 4; l++)
                {
                    dull[l] += ((heard[l] - sum * 0.5f) * 0.78f - dull[l]) * 0.55f;
                    lines[l][places[l]] = send[i] + dull[l];
                    places[l] = (places[l] + 1) % lines[l].Length;
                }
                if (round == 0)
                    continue;
                left[i] += (heard[0] + heard[2]) * 0.35f;
                right[i] += (heard[1] + heard[3]) * 0.35f;
            }
    }
}
