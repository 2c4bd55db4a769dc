using Engine.Rendering;
using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>
/// Shows a Mewkin of flesh and blood in a cell of a list, a card or a dialog, among the images around it. The cell keeps
/// its mannequin and dresses it anew for whomever it shows next.
/// </summary>
public sealed class UIMewkinManekin : Component
{
    public sealed class Param
    {
        public int CharaId;

        /// <summary>On the stand that belongs to its personality.</summary>
        public bool NeedBase;

        public int PersonalityId;
        public int SkinId = CharaManager.DefaultSkinId;

        /// <summary>What it wears, if not its usual clothes.</summary>
        public CharaModelSet? ModelSet;

        /// <summary>A kind of Mewkin as it will come to the player. One without a coat of its own looks different every time.</summary>
        public static Param Of(int charaId)
            => new() { CharaId = charaId, SkinId = ServerDataManager.I.Chara.Get(charaId)?.SelectSkinId() ?? CharaManager.DefaultSkinId };

        /// <summary>It is ready to be seen; called for every set-up that no later one overtook.</summary>
        public Action<ManekinMewkin>? OnEndCreateManekin;
    }

    const string Format_BaseImage = "facility/icn_fct_base_{0:D3}";
    const float HeadWeight = 0.5f, SpineWeight = 0.2f, ViewerDistance = 100000f;

    public static string GetBasePath(int personalityId) => $"facility/fct_base_{personalityId:D3}";
    public static string GetBaseImagePath(int personalityId) => string.Format(Format_BaseImage, personalityId);

    /// <summary>Holds the Mewkin; hidden while it changes its clothes.</summary>
    public Transform mewkinPositionAnchor = null!;

    /// <summary>Lies under its feet.</summary>
    public SceneObject? groundShadow;

    public Transform? mewkinBaseAnchor;
    public Image? mewkinBaseImage;
    public SceneObject? mewkinBaseRoot;

    CancellationTokenSource? cancellation;
    int prevPersonalityId = -1;
    (int Chara, int Skin, CharaModelSet? Clothes) worn;
    SceneObject? baseObject;

    /// <summary>None while it is still being made.</summary>
    public ManekinMewkin? Mewkin { get; private set; }

    public void Setup(Param param)
    {
        cancellation?.Cancel();
        cancellation = new CancellationTokenSource();
        if (param is { NeedBase: true, PersonalityId: > 0 })
            LoadBaseObject(param.PersonalityId, cancellation.Token).Forget();
        mewkinBaseRoot?.SetActive(param.NeedBase);
        SetupManekin(param, cancellation.Token).Forget();
    }

    /// <summary>Who hangs in the air has none.</summary>
    public void SetFlattenShadow(bool isActive) => groundShadow.OrNull()?.SetActive(isActive);

    async FrameTask LoadBaseObject(int personalityId, CancellationToken token)
    {
        if (personalityId == prevPersonalityId || ServiceLocator<IContentLoader>.Instance is not { } loader)
            return;
        baseObject.OrNull()?.Destroy();
        (baseObject, prevPersonalityId) = (null, -1);
        var template = await loader.LoadAsync<Template>(GetBasePath(personalityId));
        if (token.IsCancellationRequested)
            return;
        baseObject = template.Instantiate(mewkinBaseAnchor);
        baseObject.SetLayerRecursively(LayerDefine.GameUI3D);
        prevPersonalityId = personalityId;
        if (mewkinBaseImage is not null && await loader.LoadAsync<Sprite>(GetBaseImagePath(personalityId)) is var picture
            && !token.IsCancellationRequested)
            (mewkinBaseImage.Sprite, mewkinBaseImage.Enabled) = (picture, true);
    }

    async FrameTask SetupManekin(Param param, CancellationToken token)
    {
        if (ServiceLocator<ICharaManager>.Instance is not { } characters || !ServerDataManager.I.Chara.TryGet(param.CharaId, out var chara))
            return;
        var look = (param.CharaId, param.SkinId, param.ModelSet);
        if (look != worn || !Mewkin.IsAlive())
        {
            worn = default;
            mewkinPositionAnchor.Owner.SetActive(false);
            // Of two set-ups in a row each may have made a mannequin. The one that stays wears what the other set-up wanted.
            while (!await Dress(characters, chara, param) && this.IsAlive() && !token.IsCancellationRequested) { }
        }
        if (token.IsCancellationRequested || !Mewkin.IsAlive())
            return;
        worn = look;
        mewkinPositionAnchor.Owner.SetActive(true);
        Pose(Mewkin);
        param.OnEndCreateManekin?.Invoke(Mewkin);
    }

    /// <returns>The one that the cell shows is dressed.</returns>
    async Task<bool> Dress(ICharaManager characters, Chara chara, Param param)
    {
        ManekinMewkin? made = null;
        await TaskSteps.Await(
            (Component)characters,
            characters.CreateManekin(chara, Mewkin.OrNull(), mewkin => made = mewkin, param.SkinId, param.ModelSet));
        if (made != Mewkin)
            Receive(made, characters);
        return made == Mewkin;
    }

    /// <summary>Two set-ups in a row may have called for one each; the second goes again.</summary>
    void Receive(ManekinMewkin? made, ICharaManager characters)
    {
        if (!made.IsAlive())
            return;
        if (!this.IsAlive() || Mewkin.IsAlive())
        {
            characters.RemoveManekinModel(made);
            return;
        }
        Mewkin = made;
        made.Model.AimLerpOff = true;
        made.Owner.SetLayerRecursively(LayerDefine.GameUI3D);
        var place = made.CachedTransform;
        place.SetParent(mewkinPositionAnchor, keepWorld: false);
        (place.LocalPosition, place.LocalRotation, place.LocalScale) = (default, Quaternion.Identity, Vector3.One);
        made.Model.StartUIMode();
    }

    /// <summary>It looks at the player.</summary>
    static void Pose(ManekinMewkin mewkin)
    {
        if (!mewkin.IsShow)
            mewkin.Show(isImmediate: true);
        mewkin.ForceEndRandomAction();
        var model = mewkin.Model;
        model.ForceAllAimEnd(0f);
        mewkin.AimTargetObj.Position = new Vector3(0, 0, -ViewerDistance);
        model.ObeyAim(0f);
        model.AimStart(
            new LookAtFeature.Data(mewkin.AimTargetObj, 0f, relative: true, HeadWeight, SpineWeight, LookAtFeature.Axis.Pitch),
            0f);
    }

    protected override void OnDestroy() => cancellation?.Cancel();
}
