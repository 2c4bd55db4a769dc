using System.Collections;

namespace Mewkin2;

/// <summary>Serves every decoration on the island: makes it, lets the player move it, and tells the server where it stands.</summary>
[FrameOrder(ManagerOrder.Field + 1)]
public sealed partial class DecoManager : Singleton<DecoManager>
{
    BBSControl? bbsControl;

    public Transform CachedTransform => Transform;

    /// <summary>Moves what the player has taken up.</summary>
    [field: Saved] public DecoMoveControl MoveControl { get; set; } = new();

    /// <summary>The bulletin board of the area that the player is in.</summary>
    public BBSControl? BBS => bbsControl.OrNull();

    public void SetBBSControl(BBSControl bbs) => bbsControl = bbs;

    protected override void Init() => MoveControl.Init();

    /// <summary>Part of the game's set-up.</summary>
    public IEnumerator Prepare()
    {
        if (SoundManager.IsValid)
            SoundManager.I.SE.Preload([DecoControl.BuildSound], DestroyToken).Forget();
        yield break;
    }

    protected override void OnUpdate()
    {
        MoveControl.Update();
        UpdateCommDecos();
    }

    protected override void OnLateUpdate() => MoveControl.LateUpdate();
    protected override void OnRelease() => MoveControl.Release();
}
