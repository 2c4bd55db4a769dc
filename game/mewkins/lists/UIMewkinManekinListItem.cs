/*
 * Shows a list row as a living manekin that raises its hand while the row is marked. Two things
 * arrive on their own time: the hand-up sequences, loaded once from OnCreate, and the manekin,
 * ordered anew in OnCompleteUpdateData for each row. Both call Refresh on arrival, and Refresh
 * starts a motion only when both are there, so it doesn't matter which comes first.
 */
using Vorneth.Sequences;

namespace Mewkin2;

/// <summary>Stands in its cell in flesh and blood, in the way of its personality. While it is chosen it raises a hand.</summary>
public class UIMewkinManekinListItem : UIMewkinListItemBase
{
    public enum HandUpType
    {
        Start = 0,
        Loop = 1,
        End = 2,
    }

    /// <summary>
    /// Indexed by HandUpType, so the order must follow its values.
    /// </summary>
    public static readonly string[] HandUpSequencePath =
    [
        "chara/seq_mk_catalog_handup_start", "chara/seq_mk_catalog_handup_loop", "chara/seq_mk_catalog_handup_end",
    ];

    public UIMewkinManekin mewkinManekin = null!;
    public SceneObject grayImage = null!;
    public UISelectCharaAssignBalloon assignBalloon = null!;

    Sequence[] handUpSequences = [];
    /// <summary>
    /// What the manekin was last told to do, as against isSelected, which is what the row wants.
    /// </summary>
    bool isHandUp;

    /// <summary>None while it is on its way, or dresses for another cell.</summary>
    ManekinMewkin? manekin;

    protected override void OnCreate()
    {
        base.OnCreate();
        LoadHandUp().Forget();
    }

    async Task LoadHandUp()
    {
        // WhenAll keeps the order of the paths, and the array is assigned in one go, so it is
        // either empty or complete.
        handUpSequences = await Task.WhenAll(
            HandUpSequencePath.Select(static async path => await ServiceLocator<IContentLoader>.Instance.LoadAsync<Sequence>(path)));
        if (this.IsAlive())
            Refresh();
    }

    protected override void OnCompleteUpdateData(Data row)
    {
        assignBalloon.Setup(row.mewkinData.UniqueCharaId);
        // Must be cleared before the new one is ordered: UpdateData calls Refresh right after this
        // method, and that would otherwise move the manekin of the previous row.
        manekin = null;
        mewkinManekin.Setup(new UIMewkinManekin.Param
        {
            CharaId = row.mewkinData.CharaMasterId, SkinId = row.mewkinData.CharaSkinId,
            ModelSet = row.mewkinData.GetCharaModelSet(),
            OnEndCreateManekin = made =>
            {
                manekin = made;
                PlayIdleAnimation(made, row.mewkinData.UniqueProfile?.PersonalityId ?? 1);
                // A new manekin has its hand down. With this reset, the Refresh that follows sees
                // a difference for a marked row and raises it.
                isHandUp = false;
                Refresh();
            },
        });
    }

    static void PlayIdleAnimation(ManekinMewkin mewkin, int personalityId)
    {
        mewkin.StopSequence();
        mewkin.Enliven(ShelfMewkins.Path_CharaAI, personalityId).Forget();
        mewkin.ChangePersonalPauseClip(personalityId);
        // Side by side, they don't move in step.
        mewkin.PlayAnimation(CharaBase.ASH_PersonalPause, GlobalRandom.Value, applyMoveValue: false);
    }

    public override void Refresh()
    {
        base.Refresh();
        grayImage.SetActive(CurrentData is { isGrayOut: true });
        // Refresh reaches every found cell at each tap, so only a difference starts a motion; a
        // hand already up isn't raised again. While something is still loading, isHandUp stays as
        // it was and the change waits for a later Refresh.
        if (CurrentData is { isSelected: var isSelected } && isSelected != isHandUp && manekin.IsAlive() && handUpSequences.Length > 0)
            SetSelect(manekin, isHandUp = isSelected);
    }

    void SetSelect(ManekinMewkin mewkin, bool isSelected)
    {
        // Both would move the same limbs.
        mewkin.AIRunner.IsAutoRun = !isSelected;
        StartHandUp(mewkin, isSelected ? HandUpType.Start : HandUpType.End);
    }

    void StartHandUp(ManekinMewkin mewkin, HandUpType type)
    {
        // SetSelect passes only Start or End; the loop is chained to the start here and has to be
        // stopped before the end can play.
        if (type == HandUpType.Start)
            mewkin.StartAndLoopSequence(handUpSequences[(int)HandUpType.Start], handUpSequences[(int)HandUpType.Loop], null);
        else
        {
            mewkin.StopSequence();
            mewkin.Director?.Play(handUpSequences[(int)HandUpType.End]);
        }
    }
}
