/*
 * Drives one helper's button, amount, hint and effect. Init binds the item to a skill by its index
 * and must come first, as Held and Skill look their records up through it. The header then lowers
 * UsableCount with each use and sets the hint text, which OnPopHintWindow shows when the hint
 * button is clicked.
 */
using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2.Puzzle;

/// <summary>One helper: how many the player has, and how often it may still help in this game.</summary>
public sealed class CanvasUIPuzzleHeaderSkillItem : CanvasUIBase
{
    const float HintOffsetY = -70f;

    public Image icon = null!;
    public ParticleEffect effect = null!;
    public Button bootButton = null!;
    public Button hintPopButton = null!;
    public Label itemAmount = null!;

    int skillIndex;
    string hintMessage = "";
    UIHintWindow? hintWindow;

    /// <summary>-1 for as often as one likes.</summary>
    public int UsableCount { get; private set; }

    /// <summary>Who never had any has none.</summary>
    UserPuzzleSkill? Held => ServerDataManager.I.UserPuzzleSkill.GetById((int)Data.PuzzleSkillConfig.UseSkillTypes[skillIndex]);

    public Net.PuzzleSkill? Skill => ServerDataManager.I.PuzzleSkill.Get((int)Data.PuzzleSkillConfig.UseSkillTypes[skillIndex]);

    protected override void OnCreate() => hintPopButton.Click.Add(OnPopHintWindow);

    public void Init(int index)
    {
        skillIndex = index;
        Enable(true);
        ReleaseHintMessage();
        // Without a record the limit is 0, which IsUsable takes as spent.
        UsableCount = Skill?.LimitCount ?? 0;
        SetDisableColorEnable(true);
        Skill?.LoadIcon(icon.ShowLoaded);
        UpdateCount();
    }

    public void UpdateCount() => itemAmount.Text = $"{Held?.Amount ?? 0}";

    public void UseSkill()
    {
        // Below zero there is no limit and nothing is counted; otherwise 2 becomes 1, and 0 stays
        // 0.
        if (UsableCount >= 0)
            SetUsableCount(Math.Max(0, UsableCount - 1));
    }

    public void SetUsableCount(int count)
    {
        UsableCount = count;
        // Only switches off: after any other count the button keeps its state until someone
        // enables it.
        if (count == 0)
            Enable(false);
    }

    public bool IsUsable() => UsableCount != 0;
    public void Enable(bool enable) => bootButton.Interactable = enable;
    public bool GetEnable() => bootButton.Interactable;

    /// <summary>The one in use stays bright among the others.</summary>
    public void SetDisableColorEnable(bool enable)
    {
        if (bootButton.Get<UIButtonInteractableGroup>() is not { } look)
            return;
        look.SetDisabledColor(enable ? GameUI.I.ColorSetting.DisableColor : Color.White);
        look.Reload();
    }

    public void PlayEffect()
    {
        // A run still going is cleaned away first, so the effect starts afresh.
        StopEffect();
        effect.Play();
    }

    public void StopEffect() => effect.Clean();

    public void SetHintMessage(string message)
    {
        hintMessage = message;
        hintPopButton.Owner.SetActiveCheck(true);
    }

    public void ReleaseHintMessage()
    {
        hintMessage = "";
        hintPopButton.Owner.SetActiveCheck(false);
    }

    /// <summary>Tells why it can't help now.</summary>
    public void OnPopHintWindow()
    {
        // One window at a time: the field is freed by the window's own callback. In a tutorial
        // none opens.
        if (hintWindow is not null || ServiceLocator<ITutorials>.Instance is { IsTutorial: true })
            return;
        // The offset follows the canvas scale: -70 at scale 1, -140 at scale 2.
        var place = Transform.Position + new Vector3(0, HintOffsetY * Canvas.ScaleAt(Transform), 0);
        hintWindow = GameUI.I.FrontUI.Open(
            FrontUIType.HintWindow,
            new UIHintWindow.HintParam(hintMessage, new Vector2(place.X, place.Y), () => hintWindow = null)) as UIHintWindow;
    }
}
