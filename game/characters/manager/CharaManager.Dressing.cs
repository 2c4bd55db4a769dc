using System.Collections;
using Engine.Rendering;
using Mewkin2.Net;

namespace Mewkin2;

public sealed partial class CharaManager
{
    const int FirstSpecialFace = 2; // below it, the face is the model's own

    /// <summary>By their paths; what is still in use needn't be loaded again.</summary>
    readonly Dictionary<string, WeakReference<Asset>> knownParts = [];

    public static string GetEyePath(int id) => $"chara/mat_chr_mk_eye_{id:D3}";
    public static string GetMouthPath(int id) => $"chara/mat_chr_mk_mouth_{id:D3}";

    /// <param name="partsIds">Plays no part.</param>
    public IEnumerator ChangeCharaModel(MewkinBase? model, CharaModelSet? chara, int skinId = DefaultSkinId, int[]? partsIds = null)
        => TaskSteps.Run(() => Dress(model, chara, skinId));

    public void ChangeModelAuto(MewkinBase? model, CharaModelSet? chara) => StartRoutine(ChangeCharaModel(model, chara));

    /// <summary>Where a part can't be had, the plain one takes its place.</summary>
    async Task Dress(MewkinBase? mewkin, CharaModelSet? set, int skinId)
    {
        if (!mewkin.IsAlive() || set is null)
            return;
        var (model, layer, plain) = (mewkin.Model, mewkin.Owner.Layer, Resource!);
        var number = ++model.DressingNumber;
        // All at once, so that a Mewkin takes no longer than its slowest part.
        var skin = LoadOr(ServerDataManager.I.CharaSkin.Get(skinId)?.GetMaterialPath(), plain.DefaultSkinMaterial);
        var head = LoadOr(PathOf(set.GetHeadModelId()), plain.DefaultHeadModel);
        var body = LoadOr(PathOf(set.GetBodyModelId()), plain.DefaultBodyModel);
        var eye = set.EyeModelId < FirstSpecialFace ? null : LoadOr(GetEyePath(set.EyeModelId), plain.DefaultEyeMaterial);
        var mouth = set.MouthModelId < FirstSpecialFace ? null : LoadOr(GetMouthPath(set.MouthModelId), plain.DefaultMouthMaterial);
        var accessory = set.FaceAccessoryId > 0 ? LoadOr<Template>(PathOf(set.FaceAccessoryId), null) : null;
        await Task.WhenAll(skin, head, body, eye ?? Task.CompletedTask, mouth ?? Task.CompletedTask, accessory ?? Task.CompletedTask);
        // A cell of a list may show somebody else by now, whose clothes came sooner.
        if (!mewkin.IsAlive() || number != model.DressingNumber)
            return;
        model.ChangeSkinMaterial(skin.Result);
        Wear(model.ChangeHead, head.Result!, plain.DefaultHeadModel);
        Wear(model.ChangeBody, body.Result!, plain.DefaultBodyModel);
        model.ChangeEye(eye?.Result);
        model.ChangeMouth(mouth?.Result);
        Wear(model.ChangeFaceAccessory, accessory?.Result, null);
        mewkin.Owner.SetLayerRecursively(layer);
        set.LoadCharaModelUniqueClothesActions();
        if (mewkin is PlayerMewkin)
        {
            mewkin.ForceEndRandomAction();
            foreach (var clothes in set.GetWornModels())
                PrepareThings(clothes).Forget();
        }
        mewkin.Owner.FindAll<Renderer>().ForEach(static part => part.ComeSoon());
    }

    static string? PathOf(int modelId) => ServerDataManager.I.CharaModel.Get(modelId)?.GetTemplatePath();

    async Task<T?> LoadOr<T>(string? path, T? plain) where T : Asset
    {
        if (path is null)
            return plain;
        if (knownParts.TryGetValue(path, out var known) && known.TryGetTarget(out var part) && part.IsAlive())
            return (T)part;
        try
        {
            var loaded = await RecordAssets.Load<T>(path);
            knownParts[path] = new WeakReference<Asset>(loaded);
            return loaded ?? plain;
        }
        catch (Exception error)
        {
            Faults.Warn($"{path} can't be loaded, a plain part takes its place: {error.Message}");
            return plain;
        }
    }

    /// <summary>A part that is there but broken counts as one that is not.</summary>
    static void Wear<T>(Action<T> change, T part, T plain)
    {
        try
        {
            change(part);
        }
        catch (Exception error)
        {
            Faults.Warn($"{part} can't be worn, a plain part takes its place: {error.Message}");
            change(plain);
        }
    }
}
