/*
 * Takes the player through parting with Mewkins, from the question to the news that they are gone.
 * The list is first checked for reasons against it, which lead to a plain notice; otherwise a
 * yes-or-no dialog is made. On yes the server is asked, and after its answer the player's data,
 * the characters on the field and the HUD's count are brought up to date. A last dialog tells the
 * result, and closing it calls onComplete. Dialogs are only prepared here and handed to
 * onOpenDialog, which has to open them.
 */
using Mewkin2.Net;

namespace Mewkin2;

// Mewkins that leave the player for good. Screens open the dialogs that are made here.
public sealed partial class CharaManager
{
    const string DeleteCharasDialogTitle = "確認", FarewellTitle = "おわかれ";

    /// <param name="deleteTargetMewkinDatas">Who is to go.</param>
    /// <param name="onOpenDialog">Opens what there is to say.</param>
    /// <param name="onComplete">They are gone, and the player has read it.</param>
    public void CreateDeleteCharasConfirmationDialog(
        IReadOnlyList<IMewkinData> deleteTargetMewkinDatas, Action<UIDialog.Param>? onOpenDialog, Action? onComplete)
    {
        // After a refusal onComplete isn't called, so a caller can't take it as the end of every
        // attempt.
        if (FindReasonAgainst(deleteTargetMewkinDatas) is { } reason)
            onOpenDialog?.Invoke(Tell(FarewellTitle, reason));
        else
            ShowDeleteCharaFinalConfirmation(deleteTargetMewkinDatas, FarewellTitle, onOpenDialog, onComplete);
    }

    /// <summary>
    /// Two places are asked, since a clerk counts as working even when no character on the field
    /// says so.
    /// </summary>
    public bool IsAtWork(IMewkinData mewkin)
        => GetPlayerMewkinById(mewkin.UniqueCharaId) is { IsWorking: true } || ServerDataManager.I.UserStore.HasClerk(mewkin.UniqueCharaId);

    /// <summary>
    /// Gives the text for the first obstacle found, or null when all may go. The test for an empty
    /// list has to stay first, because the next one compares everybody with mewkins[0].
    /// </summary>
    string? FindReasonAgainst(IReadOnlyList<IMewkinData> mewkins)
    {
        if (mewkins.Count == 0)
            return "おわかれするみゅーきんがいません";
        if (mewkins.Any(mewkin => mewkin is UserChara != mewkins[0] is UserChara))
            return "プレイヤーみゅーきんとノラの混在するおわかれは現在未実装です";
        if (NamesOf(mewkins, IsAtWork) is { Length: > 0 } busy)
            return $"<color=#ff0000>{busy}</color>\nは作業中です\n\n作業中のみゅーきんとは\nおわかれできません";
        // The player wants them to stay, or a story is about them.
        return NamesOf(mewkins, static mewkin => mewkin is UserChara { IsLock: true }
            || ServerDataManager.I.User?.IsRoleChara(mewkin.UniqueCharaId) == true) is { Length: > 0 } needed
            ? $"<color=#ff0000>{needed}</color>とは いま\nおわかれできません" : null;
    }

    /// <summary>
    /// Each name ends in a line break, so A and B give two lines. When nobody is meant the text is
    /// empty, which the Length patterns of FindReasonAgainst take as no obstacle.
    /// </summary>
    static string NamesOf(IEnumerable<IMewkinData> mewkins, Func<IMewkinData, bool> isMeant)
        => string.Concat(mewkins.Where(isMeant).Select(static mewkin => mewkin.CharaName + "\n"));

    void ShowDeleteCharaFinalConfirmation(
        IReadOnlyList<IMewkinData> mewkins, string title, Action<UIDialog.Param>? onOpenDialog, Action? onComplete)
    {
        // Three are called "3ひきのみゅーきん", a single one goes by its name. FindReasonAgainst has
        // already turned an empty list away, so there is a first one.
        var who = mewkins.Count > 1 ? $"{mewkins.Count}ひきのみゅーきん" : mewkins[0].CharaName;
        var param = UIDialog.Param.Create(
            UIDialog.Type.YesNoNegative, title, $"<color=#ff0000>{who}</color>\nとおわかれします\n\n二度と戻ってきませんが\n本当におわかれしますか？", "おわかれする");
        param.enableFader = true;
        param.OnClosed = answer =>
        {
            // Any other answer ends the matter: nothing is sent and onComplete stays silent.
            if (answer == UIDialog.Result.YES)
                RequestDeleteMewkins(mewkins, onOpenDialog, onComplete).Forget();
        };
        onOpenDialog?.Invoke(param);
    }

    async Task RequestDeleteMewkins(IReadOnlyList<IMewkinData> mewkins, Action<UIDialog.Param>? onOpenDialog, Action? onComplete)
    {
        string[] ids = [.. mewkins.Select(static mewkin => mewkin.UniqueCharaId)];
        // The server comes first: if the request throws, the lines below don't run and the
        // player's data and field stay as they were.
        await ServiceLocator<INetworkManager>.Instance.RequestAwaitable(
            new CharaReleaseApi { Param = { UserCharaIds = ids } }, isSheild: true);
        OnSuccessCharaDeleteAPI(mewkins, ids, onOpenDialog, onComplete);
    }

    void OnSuccessCharaDeleteAPI(IReadOnlyList<IMewkinData> mewkins, string[] ids, Action<UIDialog.Param>? onOpenDialog, Action? onComplete)
    {
        ServerDataManager.I.UserChara.Removes(ids);
        foreach (var id in ids)
            RemoveMewkin(GetPlayerMewkinById(id), isDestroy: true);
        ServiceLocator<IGameHud>.Instance?.UpdateMewkinAmount();
        // The result's text is made from the caller's list, as the store has already dropped these
        // Mewkins.
        if (onOpenDialog is null)
            onComplete?.Invoke();
        else
            CreateDeleteCharasResultDialog(GetDeleteResultBody(mewkins), onOpenDialog, onComplete);
    }

    static string GetDeleteResultBody(IReadOnlyList<IMewkinData> mewkins)
        => mewkins.Count > 1 ? $"{mewkins.Count}匹のみゅーきん が旅立ちました" : $"{mewkins[0].CharaName} が旅立ちました";

    static void CreateDeleteCharasResultDialog(string body, Action<UIDialog.Param> onOpenDialog, Action? onClose)
    {
        // The content is made before the dialog that shows it, and it belongs to this method:
        // OnClosed destroys it before telling the caller.
        var content = Assets.Load<Template>(UIDeleteCharasDialogContent.AssetPath)
            .Instantiate<UIDeleteCharasDialogContent>(CommonUI.I.Transform);
        content.Initialize(body);
        var param = UIDialog.Param.Create(UIDialog.Type.OK, DeleteCharasDialogTitle, content.Owner.RectTransform);
        param.enableFader = true;
        param.OnClosed = _ =>
        {
            Utility.DestroySceneObject(content);
            onClose?.Invoke();
        };
        onOpenDialog(param);
    }

    static UIDialog.Param Tell(string title, string body)
    {
        var param = UIDialog.Param.Create(UIDialog.Type.OK, title, body);
        param.enableFader = true;
        return param;
    }
}
