using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>A small picture of a Mewkin, with what it is busy with.</summary>
public sealed class UIMewkinListItem : UIMewkinListItemBase
{
    public MewkinIconBase icon = null!;
    public SceneObject captionObj = null!, grayImage = null!;
    public Label captionText = null!;

    /// <summary>It stays, whatever happens.</summary>
    public Image LockIcon = null!;

    PlayerMewkin? mewkin;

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
        var words = isWaiting || mewkin is { IsGone: false, IsWorking: true } ? CurrentData?.workWords : null;
        captionObj.SetActiveCheck(words is not null);
        if (words is var (working, waiting))
            captionText.Text = isWaiting ? waiting : working;
    }
}
