using System.Collections;
using Mewkin2.Net;
using Mewkin2.Puzzle;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>The helpers that the player has, before a game.</summary>
public sealed class UIPuzzleSkillItemDialog : AppStackableUIBase<UIPuzzleSkillItemDialog.Param>
{
    public const string AssetPath = "UI/Puzzle/Top/PuzzleSkillItemDialog";
    const int PressSE = 13;

    public sealed class Param : AppUIStackerDefaultParam
    {
        public Action? OnClose;
    }

    public UIWindow window = null!;
    public UITransitionBase transition = null!;
    public UIPuzzleSkillItemThumbnail[] thumbnails = [];

    Param param = new();

    public override UITransitionBase? GetTransition() => transition;

    public static void Open(Param param)
    {
        if (!CommonUI.I.Shield.IsFilled)
            GameUI.I.Stacker.Push<UIPuzzleSkillItemDialog>(AssetPath, param);
    }

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param ?? this.param;
        window.Setup(Close, Close);
        UpdateData();
        return null;
    }

    void Close() => OnEscape(null);

    public void UpdateData()
    {
        foreach (var (type, thumbnail) in Data.PuzzleSkillConfig.UseSkillTypes.Zip(thumbnails))
            thumbnail.Setup(ServerDataManager.I.UserPuzzleSkill.GetById((int)type) ?? new() { PuzzleSkillId = (int)type });
    }

    /// <summary>Tells more about one of them.</summary>
    public void OnClickThumbnail(int index)
    {
        if (CommonUI.I.Shield.IsFilled)
            return;
        SoundEffects.Play(PressSE);
        GameUI.I.Stacker.Push<UIPuzzleSkillItemDetailDialog>(
            UIPuzzleSkillItemDetailDialog.AssetPath,
            new UIPuzzleSkillItemDetailDialog.Param { Type = thumbnails[index].SkillType });
    }

    public void OnClickItemShop()
    {
        if (!CommonUI.I.Shield.IsFilled)
            UIOpen.OpenRubyItemShopByCategory(PremiumShopPackageCategory.PuzzleSkill, UpdateData);
    }

    public override void OnEscape(Action? onComplete)
    {
        param.OnClose?.Invoke();
        base.OnEscape(onComplete);
    }
}
