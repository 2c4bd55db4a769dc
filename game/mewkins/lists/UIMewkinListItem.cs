using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>A small picture of a Mewkin, with what it is busy with.</summary>
public class UIMewkinListItem : UIMewkinListItemBase
{
    public MewkinIconBase icon = null!;
    public SceneObject captionObj = null!, grayImage = null!;
    public Label captionText = null!;

    /// <summary>It stays, whatever happens.</summary>
    public Image LockIcon = null!;

    PlayerMewkin? mewkin;

    protected virtual string WorkingText => "仕事中";

    /// <summary>Its work is about to begin.</summary>
    protected virtual string WaitingText => "セット中";

    protected override void OnCompleteUpdateData(Data row)
    {
        mewkin = ServiceLocator<ICharaManager>.Instance?.GetPlayerMewkinById(row.mewkinData.UniqueCharaId);
        icon.Setup(row.mewkinData);
        LockIcon.Owner.SetActive(row.mewkinData is UserChara { IsLock: true });
        ShowWork();
    }

    public override void Refresh()
    {
        base.Refresh();
        grayImage.SetActive(CurrentData is { isGrayOut: true });
    }

    /// <summary>Its work may end while the player looks at the list.</summary>
    protected override void OnUpdate() => ShowWork();

    void ShowWork()
    {
        var isWaiting = mewkin is { IsGone: false, IsWaitingWorkStart: true };
        var isShown = CurrentData is { IsShowWorkingSign: true } && (isWaiting || mewkin is { IsGone: false, IsWorking: true });
        captionObj.SetActiveCheck(isShown);
        if (isShown)
            captionText.Text = isWaiting ? WaitingText : WorkingText;
    }
}
