using Engine.Rendering;

namespace Mewkin2;

/// <summary>Walls that fade where they stand between the player and the room.</summary>
public sealed class FacilitySplitWall
{
    /// <param name="rotDif">Where it stands: 0 in front, 90 at the left.</param>
    /// <param name="hiddenRange">It is hidden from this many degrees to either side.</param>
    sealed class Wall(FacilityControlBase owner, Renderer[] renderers, float rotDif, float hiddenRange)
    {
        bool prev = true;

        public void Update(float baseRot, float cameraRot) => SetEnable(Math.Abs(Angles.Delta(rotDif + baseRot, cameraRot)) > hiddenRange);

        public void SetEnable(bool val)
        {
            if (val == prev)
                return;
            prev = val;
            AlphaTween(val ? 1f : 0f);
        }

        void AlphaTween(float endValue)
        {
            foreach (var renderer in renderers)
                if (renderer.IsAlive())
                    owner.RegistOverrideVanishObject(
                        renderer.Owner, endValue, CameraManager.IsValid ? CameraManager.I.WallHiddenDuration : 0f);
        }
    }

    readonly Wall[] walls;
    bool isAllEnabled;

    /// <summary>A side without walls is open anyway.</summary>
    public FacilitySplitWall(FacilityControlBase owner, Renderer[] fronts, Renderer[] lefts, Renderer[] backs, Renderer[] rights)
    {
        var camera = CameraManager.I;
        walls =
        [
            .. new (Renderer[] Renderers, float Angle, float Range)[]
            {
                (fronts, 0f, camera.WallHiddenRangeFront),
                (lefts, 90f, camera.WallHiddenRangeSide),
                (backs, 180f, camera.WallHiddenRangeBack),
                (rights, 270f, camera.WallHiddenRangeSide),
            }.Where(static side => side.Renderers is not []).Select(side => new Wall(owner, side.Renderers, side.Angle, side.Range)),
        ];
    }

    /// <param name="baseRot">The yaw of the house.</param>
    /// <param name="cameraRot">The yaw of the camera.</param>
    public void Update(float baseRot, float cameraRot)
    {
        isAllEnabled = false;
        foreach (var wall in walls)
            wall.Update(baseRot + 180f, cameraRot);
    }

    /// <summary>Nobody looks in.</summary>
    public void EnableAll()
    {
        if (isAllEnabled)
            return;
        isAllEnabled = true;
        foreach (var wall in walls)
            wall.SetEnable(true);
    }
}
