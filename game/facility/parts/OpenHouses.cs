namespace Mewkin2;

/// <summary>What is inside a house is drawn only as long as some house stands open; with all roofs on it costs nothing.</summary>
static class OpenHouses
{
    const int Inside = 1 << LayerDefine.Indoor;

    static readonly List<FacilityControlBase> open = [];

    public static void Add(FacilityControlBase house)
    {
        open.RemoveAll(static house => !house.IsAlive());
        if (!open.Contains(house))
            open.Add(house);
        Apply();
    }

    public static void Remove(FacilityControlBase house)
    {
        open.RemoveAll(other => other == house || !other.IsAlive());
        Apply();
    }

    static void Apply()
    {
        if (!CameraManager.IsValid || CameraManager.I.mainCamera is not { IsGone: false } camera)
            return;
        camera.LayerMask = open.Count > 0 ? camera.LayerMask | Inside : camera.LayerMask & ~Inside;
    }
}
