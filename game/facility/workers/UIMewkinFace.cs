using Engine.UI;

namespace Mewkin2;

/// <summary>One of the player's Mewkins as it looks now, in a small window of the interface.</summary>
public sealed class UIMewkinFace : Component
{
    /// <summary>Where it stands. Its scale says how large a unit of the island is here.</summary>
    public RectTransform stand = null!;

    ManekinMewkin? manekin;
    string? shown;

    public void Setup(PlayerMewkin mewkin)
    {
        if (shown == mewkin.Data.UserCharaId || mewkin.Data.Chara is null)
            return;
        shown = mewkin.Data.UserCharaId;
        Dress(mewkin).Forget();
    }

    async Task Dress(PlayerMewkin mewkin)
    {
        var wanted = shown;
        if (ServiceLocator<ICharaManager>.Instance is not { } charas)
            return;
        await TaskSteps.Await(this, charas.CreateManekin(mewkin.Data.Chara!, manekin, made => manekin = made, mewkin.Data.SkinId, mewkin.Data.MergedCharaModelSet));
        if (!this.IsAlive() || manekin is null)
        {
            ServiceLocator<ICharaManager>.Instance?.RemoveManekinModel(manekin);
            return;
        }
        if (wanted != shown)
            return;
        manekin.Transform.SetParent(stand, keepWorld: false);
        (manekin.Transform.LocalPosition, manekin.Transform.LocalScale) = (Vector3.Zero, Vector3.One);
        manekin.Transform.LocalEuler = new Vector3(0f, 180f, 0f);
        manekin.Model.StartUIMode();
    }

    protected override void OnDestroy() => ServiceLocator<ICharaManager>.Instance?.RemoveManekinModel(manekin);
}
