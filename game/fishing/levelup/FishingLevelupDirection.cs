using Engine.Rendering;
using Vorneth.Sequences;

namespace Mewkin2;

/// <summary>A copy of the bridge stands in for it while it grows; a sequence tells when something new rises from the water.</summary>
public sealed class FishingLevelupDirection : Component, ITimelineCallFunction
{
    /// <param name="Place">Where the bridge stands, and which way it leads.</param>
    /// <param name="OnStart">The bridge itself goes out of sight.</param>
    /// <param name="OnFinish">It is back.</param>
    /// <param name="PrevSlotCount">Its spots before.</param>
    /// <param name="NextSlotCount">Its spots now.</param>
    public sealed record Param(Transform Place, Action OnStart, Action OnFinish, int PrevSlotCount, int NextSlotCount);

    public const string AssetPathFormat = "facility/fct_{0:D4}{1:D2}_levelup_direction";
    const string UpdateBridgeKey = "UpdateBridge", UpdateEdgeKey = "UpdateEdge";
    const float EndMargin = 0.1f, Depth = 1.4f, RiseTime = 0.7f;

    public SceneObject modelRoot = null!;
    public Director director = null!;
    public Sequence sequence = null!;

    /// <summary>The pieces of the copy, and what lies at each spot.</summary>
    public List<FishingControl.BridgeData> bridgeDataList = [];

    Param param = null!;

    SceneObject ITimelineCallFunction.gameObject => Owner;

    /// <summary>Shows the bridge as it was.</summary>
    public void Setup(Param param)
    {
        this.param = param;
        (Transform.Position, Transform.Rotation) = (param.Place.Position, param.Place.Rotation);
        foreach (var piece in bridgeDataList)
            piece.Show(param.PrevSlotCount);
    }

    public async Task StartDirection(CancellationToken token)
    {
        UIEffects.Preload(EffectId.MapView_TapOcean);
        param.OnStart();
        try
        {
            director.Prepare(sequence);
            director.Play(sequence);
            await Wait.Until(() => director.Time >= sequence.Duration - EndMargin || !director.IsPlaying, token);
        }
        finally
        {
            param.OnFinish();
        }
    }

    public void CallFunctionFromTimeline(string key, int value, int subValue)
    {
        foreach (var piece in bridgeDataList)
            if (key == UpdateBridgeKey)
                Raise(piece);
            else if (key == UpdateEdgeKey)
                piece.HideBridgeEdge.SetActiveCheck(param.NextSlotCount < piece.OpenSlotCount);
    }

    /// <summary>Out of the water.</summary>
    void Raise(FishingControl.BridgeData piece)
    {
        if (piece.BridgeObject.ActiveSelf || param.NextSlotCount < piece.OpenSlotCount)
            return;
        piece.BridgeObject.SetActive(true);
        ServiceLocator<IFieldEffects>.Instance?.PlayOneShot(
            EffectId.MapView_TapOcean,
            (piece.BridgeObject.Find<MeshRenderer>()?.Bounds.Center ?? Transform.Position) with { Y = 0f });
        var (part, place) = (piece.BridgeObject.Transform, piece.BridgeObject.Transform.LocalPosition);
        Tweens.FromTo(Depth, 0f, RiseTime, depth => part.LocalPosition = place - new Vector3(0, depth, 0)).Ease(Ease.OutBack).EndWith(part);
    }
}
