using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Something on the field to which the player hands materials: a building site, a broken house, a piece of wild land.</summary>
public interface IPlanningControl
{
    /// <summary>What it takes.</summary>
    IPlanningData? PlanningData { get; }

    /// <summary>Who catches what is thrown. Some have nobody, and others come later.</summary>
    MewkinBase? Mewkin { get; }

    /// <summary>What the camera frames, from the side that it faces.</summary>
    Transform CameraCenterObject { get; }

    /// <summary>From there to the middle of all there is to see, as the camera sees it. It stands farther away by the depth.</summary>
    Vector3 CameraOffset => default;

    /// <summary>Where in the world thrown things land.</summary>
    Vector3 GetDropTargetPos { get; }

    Transform CachedTransform { get; }

    /// <summary>It is done with all that follows the request: the screen may close.</summary>
    bool CompletePlanEndApi { get; }

    /// <summary>The screen on which the player hands over what it takes.</summary>
    string BuildUIAssetPath { get; }

    /// <summary>The request is on its way, and nothing can be taken back.</summary>
    bool IsStartBuilding { get; set; }

    /// <summary>The camera only looks there from where it is, without the view of building sites.</summary>
    bool IsSeenInPlace => false;

    void SetEnableCollider(bool val);
    void UpdateCanBuildingIcon();
    void OnTapChara();
    void OnOpenUIScene();

    /// <param name="isComplete">The server has taken the materials.</param>
    void OnCloseUIScene(bool isComplete);

    /// <param name="itemId">Of what has arrived.</param>
    /// <param name="isClick">The player tapped it, and didn't drag it here.</param>
    void OnThrowItem(int itemId, bool isClick);

    /// <summary>What was thrown lies there no more: the player keeps it.</summary>
    void ResetCarry() { }
}
