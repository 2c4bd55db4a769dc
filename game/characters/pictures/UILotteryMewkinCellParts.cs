using Mewkin2.Net;

namespace Mewkin2;

/// <summary>A Mewkin that can be won, alive in its cell. Paw prints walk by until it is dressed.</summary>
public sealed class UILotteryMewkinCellParts : Component
{
    public MewkinCaptureImage captureImage = null!;

    /// <summary>Brings a skill for the puzzle along.</summary>
    public SceneObject? hasPuzzleSkillRoot;

    public UILoadingItem? loadingItem;

    CancellationTokenSource? cancellation;
    ManekinMewkin? mewkin;

    /// <summary>In its usual clothes.</summary>
    public void Setup(int charaId)
    {
        var chara = ServerDataManager.I.Chara.Get(charaId);
        Setup(chara, chara?.SelectSkinId() ?? CharaManager.DefaultSkinId, null);
    }

    public void Setup(UserChara userChara) => Setup(userChara.Chara, userChara.SkinId, userChara.CharaModelSet);

    void Setup(Chara? chara, int skinId, CharaModelSet? clothes)
    {
        hasPuzzleSkillRoot.SetActiveCheck(false);
        captureImage.Hide();
        loadingItem?.Owner.SetActiveCheck(true);
        cancellation?.Cancel();
        cancellation = new CancellationTokenSource();
        if (chara is not null && ServiceLocator<ICharaManager>.Instance is { } characters)
            Dress(characters, chara, skinId, clothes, cancellation.Token).Forget();
    }

    async Task Dress(ICharaManager characters, Chara chara, int skinId, CharaModelSet? clothes, CancellationToken token)
    {
        ManekinMewkin? made = null;
        await TaskSteps.Await(
            (Component)characters, characters.CreateManekin(chara, mewkin.OrNull(), done => made = done, skinId, clothes));
        if (!this.IsAlive() || mewkin.IsAlive() && made != mewkin)
        {
            // It came too late, or another one was quicker.
            characters.RemoveManekinModel(made);
            return;
        }
        mewkin = made;
        if (token.IsCancellationRequested || !made.IsAlive())
            return;
        made.Show(isImmediate: true);
        captureImage.ChangeMewkin(made);
        captureImage.Show();
        loadingItem?.Owner.SetActiveCheck(false);
    }

    protected override void OnDestroy()
    {
        cancellation?.Cancel();
        if (!mewkin.IsAlive())
            return;
        captureImage.Release();
        ServiceLocator<ICharaManager>.Instance?.RemoveManekinModel(mewkin);
    }
}
