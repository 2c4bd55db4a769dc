namespace Mewkin2;

/// <summary>
/// Lies in a doorway and looks out. Whoever goes through is inside, outside or in between, and takes the light of that side:
/// what is inside is only seen while the roof is off.
/// </summary>
public sealed class FacilityIndoorLightVector : Component
{
    /// <summary>Where one stands on the ground, as seen from the doorway.</summary>
    public readonly struct CharaPositionInfo
    {
        readonly float inDot, outDot;

        /// <param name="doorway">Its forward leads out.</param>
        /// <param name="range">How far the doorway reaches to either side.</param>
        public CharaPositionInfo(Transform doorway, float range, Vector3 place)
        {
            var forward = Vector2.Normalize(Ground(doorway.Forward));
            var way = Vector2.Dot(Ground(place) - Ground(doorway.Position), forward);
            (inDot, outDot) = (-range - way, way - range);
        }

        public bool IsIn => inDot > 0f;
        public bool IsOut => outDot > 0f;
        public bool IsMixed => !IsIn && !IsOut;

        static Vector2 Ground(Vector3 place) => new(place.X, place.Z);
    }

    public float range = 0.4f;

    readonly List<CharaBase> targets = [];
    int executeFlip;

    public void AddChara(CharaBase chara)
    {
        if (!targets.Contains(chara))
            targets.Add(chara);
    }

    public void RemoveChara(CharaBase chara) => targets.Remove(chara);

    /// <summary>Once a frame, for every other one.</summary>
    public void Execute()
    {
        for (var i = executeFlip; i < targets.Count; i += 2)
            if (targets[i] is { IsGone: false, Model: { IsUIMode: false } model } chara)
                Light(model, new CharaPositionInfo(Transform, range, chara.CachedTransform.Position));
        executeFlip = 1 - executeFlip;
    }

    static void Light(CharaModelControl model, CharaPositionInfo at)
    {
        if (at.IsIn && !model.IsIndoor)
            model.StartIndoorMode();
        else if (at.IsOut && model.PropertyType != CharaModelControl.MaterialPropertyType.Default)
            model.SetDefaultMode();
        else if (at.IsMixed && model.PropertyType != CharaModelControl.MaterialPropertyType.Mixed)
            model.StartMixedMode();
    }
}
