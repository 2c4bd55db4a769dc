namespace Authoring.Scenes;

/// <summary>The ways of looking at the island, from close to the grass to high above the roofs.</summary>
static class CameraProfiles
{
    /// <summary>Near things are seen at a Mewkin's height; from afar the island lies there like a toy.</summary>
    public static readonly CameraControlProfile Main = new()
    {
        Name = "camera-main", MinDistance = 14, MaxDistance = 62, MinDistanceBounce = -2, MaxDistanceBounce = 7,
        DistanceAddCurve = Curve.Linear(0, 0.35f, 1, 0.9f),
        MinRotationX = 24, MaxRotationX = 46, rotationXCurve = Curve.Smooth(), MinRotationXBounce = -3, MaxRotationXBounce = 5,
        MinRotationY = -80, MaxRotationY = 80, CameraAreaBounce = 3.5f,
        NearFOV = 26, FarFOV = 32, NearPosOffsetY = 0.9f, FarPosOffsetY = 0,
    };

    /// <summary>Steeper than usual, so that the squares of a park can be told apart.</summary>
    static readonly CameraControlProfile Edit = new()
    {
        Name = "camera-edit", MinDistance = 18, MaxDistance = 55, MaxDistanceBounce = 5, DistanceAddCurve = Curve.Linear(0, 0.35f, 1, 0.8f),
        MinRotationX = 42, MaxRotationX = 56, MinRotationY = -80, MaxRotationY = 80, NearFOV = 28, FarFOV = 32,
    };

    static readonly CameraControlProfile EditMany = new()
    {
        Name = "camera-edit-many", MinDistance = 26, MaxDistance = 62, MaxDistanceBounce = 5, MinRotationX = 50,
        MaxRotationX = 62, NearFOV = 30, FarFOV = 32,
    };

    /// <summary>Stands in front of a house; the screens leave its upper half free.</summary>
    static readonly CameraControlProfileFacilityView Facility = new()
    {
        Name = "camera-facility", MinDistance = 12, MaxDistance = 22, MaxDistanceBounce = 3, MinRotationX = 16,
        MaxRotationX = 24, MinRotationY = -60, MaxRotationY = 60, NearFOV = 40, FarFOV = 40,
        baseOffsetS = new(-0.4f, -1f), baseOffsetM = new(-0.5f, -1.4f), baseOffsetL = new(-0.6f, -1.8f),
        minDistanceForViewMode = 8, maxDistanceForViewMode = 24,
        // Below the list of materials there is room for ears.
        reserveBuildCameraOffset = new(0, 0.25f, 0),
    };

    static readonly CameraControlProfileFarmlandView Farmland = new()
    {
        Name = "camera-farmland", MinDistance = 10, MaxDistance = 24, MaxDistanceBounce = 3, MinRotationX = 34,
        MaxRotationX = 44, NearFOV = 28, FarFOV = 28, ZoomInDistance = 13, productingCameraRotateX = 42,
    };

    static readonly CameraControlProfileFacilityView AnimalFarm = new()
    {
        Name = "camera-animals", MinDistance = 10, MaxDistance = 13.5f, MaxDistanceBounce = 3, MinRotationX = 26,
        MaxRotationX = 36, NearFOV = 28, FarFOV = 28, ZoomInDistance = 13,
    };

    /// <summary>Over the anglers' shoulders lies the sea, and below them the tray of lures.</summary>
    static readonly CameraControlProfileFacilityView Fishing = new()
    {
        Name = "camera-fishing", MinDistance = 12, MaxDistance = 22, MaxDistanceBounce = 3, MinRotationX = 22, MaxRotationX = 34,
        MinRotationY = -80, MaxRotationY = 80, NearFOV = 30, FarFOV = 30, ZoomInDistance = 16,
        minDistanceForViewMode = 9, maxDistanceForViewMode = 26, reserveBuildCameraDistance = 9, reserveBuildCameraRotateX = 20,
    };

    /// <summary>Walks along with a Mewkin.</summary>
    static readonly CameraControlProfile Mewkin = new()
    {
        Name = "camera-mewkin", MinDistance = 5, MaxDistance = 22, MaxDistanceBounce = 3, DistanceAddCurve = Curve.Linear(0, 0.2f, 1, 0.5f),
        MinRotationX = 14, MaxRotationX = 46, MinRotationY = -170, MaxRotationY = 170, NearFOV = 28, FarFOV = 28,
        NearPosOffsetY = 0.7f, FarPosOffsetY = 0.5f,
    };

    /// <summary>Face to face with whoever keeps a counter.</summary>
    static T Counter<T>(string name) where T : CameraControlProfile, new() => new()
    {
        Name = name, MinDistance = 5, MaxDistance = 12, MaxDistanceBounce = 1, MinRotationX = 8, MaxRotationX = 14, NearFOV = 28,
        FarFOV = 28, NearPosOffsetY = 0.8f, FarPosOffsetY = 0.8f,
    };

    static readonly CameraControlProfileBuildView Build = new()
    {
        Name = "camera-build", MinDistance = 10, MaxDistance = 24, MaxDistanceBounce = 3, MinRotationX = 22, MaxRotationX = 32,
        MinRotationY = 0, MaxRotationY = 0, NearFOV = 28, FarFOV = 28,
    };

    static readonly CameraControlProfile Assign = new()
    {
        Name = "camera-assign", MinDistance = 30, MaxDistance = 86, ZoomInDistance = 81, MaxDistanceBounce = 5,
        MinRotationX = 40, MaxRotationX = 50, NearFOV = 28, FarFOV = 32,
    };

    static readonly CameraControlProfileStore Store = new()
    {
        Name = "camera-store", MinDistance = 6, MaxDistance = 12, MaxDistanceBounce = 1, MinRotationX = 10, MaxRotationX = 16,
        NearFOV = 42, FarFOV = 42, rectDeviceFOV = 46,
    };

    /// <param name="up">Where the middle of the view lies: low, and the port is seen above its screen.</param>
    /// <param name="aside">How far to the left it is seen in wide windows, where the screen stands beside it.</param>
    public static CameraControlProfileShippingView Port(float up, float aside = 0) => new()
    {
        Name = "camera-port", MinDistance = 27, MaxDistance = 38, MaxDistanceBounce = 3, MinRotationX = 24, MaxRotationX = 34,
        NearFOV = 28, FarFOV = 28, cameraPosOffset = new(0, up, 0), wideAside = aside, cameraZoomInRotateY = -12,
        // Whoever builds, or boards, is seen from near.
        levelDistanceOffset = -16, assignDistanceOffset = -4, levelupDirectorDistanceOffset = 1,
    };

    /// <inheritdoc cref="Port"/>
    public static CameraControlProfileExpeditionView Expedition(float up, float aside = 0) => new()
    {
        Name = "camera-expedition", MinDistance = 27, MaxDistance = 40, MaxDistanceBounce = 3, MinRotationX = 16,
        MaxRotationX = 30, NearFOV = 28, FarFOV = 28, cameraPosOffset = new(0, up, 0), wideAside = aside,
        cameraZoomInRotateY = 10,
    };

    /// <summary>Every mode of the camera finds its profile there.</summary>
    public static void Fill(CameraControl control)
    {
        control.MainProfile = Main;
        control.EditModeProfile = Edit;
        control.MultipleEditModeProfile = EditMany;
        control.assignMapViewProfile = Assign;
        control.facilityViewProfile = Facility;
        control.farmlandViewProfile = Farmland;
        control.animalFarmViewProfile = AnimalFarm;
        control.fishingViewProfile = Fishing;
        (control.charaViewProfile, control.buildViewProfile, control.storeProfile) = (Mewkin, Build, Store);
        control.missionListViewProfile = Counter<CameraControlProfileMissionList>("camera-missions");
        control.shopViewProfile = Counter<CameraControlProfileShopView>("camera-shop");
        control.lotteryViewProfile = Counter<CameraControlProfileLotteryView>("camera-lottery");
        // The screens cover the lower half: whoever keeps the counter stands farther off.
        (control.shopViewProfile.MinDistance, control.shopViewProfile.MaxDistance) = (8.2f, 14);
        (control.missionListViewProfile.MinDistance, control.missionListViewProfile.MaxDistance) = (8.2f, 14);
        (control.lotteryViewProfile.MinDistance, control.lotteryViewProfile.MaxDistance) = (8.2f, 14);
    }

    /// <summary>
    /// Closer, for pictures to keep. From where the island is usually seen it looks the same,
    /// so that nothing moves when the player takes out the camera.
    /// </summary>
    public static readonly CameraControlProfile Photo = MakePhoto(nearest: 6, lowest: 8);

    static CameraControlProfile MakePhoto(float nearest, float lowest)
    {
        var (range, steepness) = (Main.MaxDistance - nearest, Main.MaxRotationX - lowest);
        // Where the closer part ends.
        var (rate, pitch) = ((Main.MinDistance - nearest) / range, (Main.MinRotationX - lowest) / steepness);
        return new()
        {
            Name = "camera-photo", MinDistance = nearest, MaxDistance = Main.MaxDistance, MaxDistanceBounce = 5,
            DistanceAddCurve = Curve.Linear(0, 0.25f, 1, 0.9f),
            MinRotationX = lowest, MaxRotationX = Main.MaxRotationX, rotationXCurve = new(new(0, 0), new(rate, pitch), new(1, 1)),
            MinRotationY = Main.MinRotationY, MaxRotationY = Main.MaxRotationY,
            NearFOV = Extend(Main.NearFOV, Main.FarFOV), FarFOV = Main.FarFOV,
            NearPosOffsetY = Extend(Main.NearPosOffsetY, Main.FarPosOffsetY), FarPosOffsetY = Main.FarPosOffsetY,
        };

        // What changes evenly goes on doing so up close.
        float Extend(float near, float far) => far + (near - far) / (1 - rate);
    }
}
