using Engine.Input;
using Engine.Rendering;

namespace Mewkin2;

/// <summary>Lets foil in the interface shimmer as the player tilts it. A touch begins anew from where the hand is.</summary>
public sealed class GyroFeature
{
    /// <summary>How fast the hand's usual place follows it, in shares a second.</summary>
    const float SpringPower = 1.5f;

    const float LightDistance = 1000f;

    static readonly Quaternion CamNutral = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI);
    static readonly Quaternion LitNutral = Quaternion.CreateFromAxisAngle(Vector3.UnitX, MathF.PI / 6) * CamNutral;
    static readonly Dictionary<string, int[]> s_StrippedNameIDs = [];

    readonly string m_CammmaSeparatedLitVectorNames = "_UIHolo_LightPositionCVS,";
    readonly string m_CammmaSeparatedCamVectorNames = "_UIHolo_CameraPositionCVS,";
    Quaternion m_Nutral = Quaternion.Identity;
    DateTime m_LastTime = DateTime.UtcNow;

    static GyroFeature() => MWExt_RenderingHookPoint.Beginning += new GyroFeature().Update;

    /// <summary>Drawn by whatever shimmers.</summary>
    public static Material Foil { get; } = MakeFoil();

    static Material MakeFoil()
    {
        var foil = new Material("Canvas") { Name = "foil" };
        foil.Enable("HOLO");
        return foil;
    }

    void Update()
    {
        Calcurate(ref m_Nutral, ref m_LastTime, out _, out var light, out var camera);
        SetVectorToEachNames(s_StrippedNameIDs, m_CammmaSeparatedLitVectorNames, Vector3.Transform(Vector3.UnitZ, light) * LightDistance);
        SetVectorToEachNames(s_StrippedNameIDs, m_CammmaSeparatedCamVectorNames, Vector3.Transform(Vector3.UnitZ, camera));
    }

    /// <param name="nutral">Where the hand usually is.</param>
    /// <param name="lastTime">When that was looked at last.</param>
    /// <param name="offset">From there to where it is now.</param>
    /// <param name="light">Turns towards the light.</param>
    /// <param name="camera">Turns towards the eye.</param>
    public static void Calcurate(
        ref Quaternion nutral, ref DateTime lastTime, out Quaternion offset, out Quaternion light, out Quaternion camera)
    {
        var hand = Attitude.Current;
        hand = new Quaternion(-hand.X, -hand.Y, hand.Z, hand.W);
        if (PlayerInput.Touches is [{ Phase: TouchPhase.Began }, ..])
            nutral = hand;
        var now = DateTime.UtcNow;
        nutral = Quaternion.Slerp(nutral, hand, Math.Clamp(SpringPower * (float)(now - lastTime).TotalSeconds, 0f, 1f));
        lastTime = now;
        offset = Quaternion.Inverse(nutral) * hand;
        var back = Quaternion.Inverse(offset);
        (light, camera) = (back * LitNutral, back * CamNutral);
    }

    /// <param name="cache">The numbers of each list of names.</param>
    /// <param name="names">Separated by commas.</param>
    /// <param name="vector">What all of them become.</param>
    static void SetVectorToEachNames(Dictionary<string, int[]> cache, string names, Vector3 vector)
    {
        if (!cache.TryGetValue(names, out var ids))
            cache[names] = ids = Array.ConvertAll(names.Split(',', StringSplitOptions.RemoveEmptyEntries), Shader.Id);
        foreach (var id in ids)
            Shader.Globals.Set(id, new Vector4(vector, 0f));
    }
}
