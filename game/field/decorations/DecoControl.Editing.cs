/*
 * Ties a decoration to the edit mode: it is taken up, put down, stored, or dropped in with an
 * animation. The overrides settle what hangs on it, such as its reward, playing Mewkins and
 * joints, while EditParam keeps its place on the cells. SetUpGrid has to come before an edit,
 * because EditParam is null until then. Saving and placing the next copy go through DecoManager.
 */
using Mewkin2.Net;

namespace Mewkin2;

// The player moves it about and puts it away.
public partial class DecoControl
{
    /// <summary>Heard when something is put up.</summary>
    public const int BuildSound = 9004;

    /// <summary>Seen where it hits the ground.</summary>
    const int LandingEffect = 22;

    const float FallHeight = 2.4f, FallTime = 0.22f, SquashTime = 0.09f;

    Tween? landing;

    protected override bool IsEditable => !isNonInstallableAreaDeco;
    public override bool CanStorage => !isNonInstallableAreaDeco;
    protected override bool IsFixture => isNonInstallableAreaDeco;

    protected override void OnBeginEditMode(EditModeParam data)
    {
        RequestReceiveDecoReward();
        IsNewPlacement = data.Flag.IsNewPlacement();
        Playable?.ReleaseAllPlayingMewkin();
        EditParam!.BeginEditMode(data);
    }

    protected override void OnEditCancel() => EditParam!.EditCancel();

    protected override void OnEndEditMode(bool isApply)
    {
        if (isApply)
            UpdateNewPutTime();
    }

    /// <summary>
    /// Both times are equal after a first placement; a later move changes only MovedTime.
    /// </summary>
    void UpdateNewPutTime()
    {
        MovedTime = DateTime.Now;
        if (IsNewPlacement)
            NewPutTime = MovedTime;
    }

    /// <summary>The player has no record yet of what is held and not paid.</summary>
    Deco? Kind => Data?.Deco ?? ServerDataManager.I.Deco.Get(Id);

    public string DisplayName => Kind?.Name ?? "";
    public IIconRecord? IconRecord => Kind;
    public int UsableAmount => Data?.UsableAmount ?? 0;

    public Task<bool> SavePosition(PositionInfo place) => DecoManager.I.SaveDecoPosition(IsNewPlacement, this, place);

    public Vector2Int PlaceNextCopy(Vector2Int side, EditModeParam param, Action onNoGrid)
        => DecoManager.I.PutOutNext(this, side, param, onNoGrid);

    public override void SelectStorageObject()
    {
        RequestReceiveDecoReward();
        base.SelectStorageObject();
        // Neighbours let go of it only if the base class really selected it.
        if (IsSelectStorage)
            Joints?.Leave();
    }

    public override void UnSelectStorageObject()
    {
        base.UnSelectStorageObject();
        // Joins the neighbours again at its current cell; without a park, Join makes it leave
        // instead.
        Join(PlacementPark, EditParam!.Point);
    }

    public override void OnChangeHideMode(bool isHideMode)
    {
        base.OnChangeHideMode(isHideMode);
        Joints?.UpdateJoint();
    }

    public override void OnChangeMultipleEditModeType(MultipleEditModeUtility.EditModeType type)
    {
        base.OnChangeMultipleEditModeType(type);
        // None means that the mode ends, so there is nothing to clear away for it.
        if (type == MultipleEditModeUtility.EditModeType.None)
            return;
        RequestReceiveDecoReward();
        Playable?.ReleaseAllPlayingMewkin();
    }

    protected override void OnStock(Action onComplete)
    {
        Playable?.AudioStop();
        Playable?.ReleaseAllPlayingMewkin();
        // Its cells and joints are given up before the park forgets it, and the caller hears of it
        // last.
        OpenGrid();
        PlacementPark?.Remove(this);
        onComplete();
    }

    /// <summary>Drops in from above.</summary>
    public void PlayBuildAnimation()
    {
        PrepareBuildAnimation();
        landing!.Restart();
    }

    /// <summary>Takes the work of the first landing ahead.</summary>
    protected void PrepareBuildAnimation()
    {
        // Land reads the model's place and scale only once, so the first call has to find the
        // model at rest; later landings reuse both.
        if (landing is not null)
            return;
        landing = Land();
        landing.Kill();
    }

    /// <summary>
    /// Falls 2.4 to its rest in 0.22 seconds, is squashed for 0.09 and springs back in 0.27: 0.58
    /// in all.
    /// </summary>
    Tween Land()
    {
        var (rest, scale) = (Model.LocalPosition, Model.LocalScale);
        return new TweenSequence()
            .Append(Tweens.FromTo(rest + new Vector3(0, FallHeight, 0), rest, FallTime, place => Model.LocalPosition = place)
                .Ease(Ease.InQuad))
            .Call(() => ServiceLocator<IFieldEffects>.Instance?.PlayOneShot(LandingEffect, CachedTransform.Position))
            .Append(Model.ScaleTo(scale * new Vector3(1.12f, 0.8f, 1.12f), SquashTime))
            .Append(Model.ScaleTo(scale, SquashTime * 3f).Ease(Ease.OutBack))
            .EndWith(this);
    }
}
