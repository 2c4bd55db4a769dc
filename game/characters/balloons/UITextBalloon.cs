using System.Collections;
using Engine.UI;

namespace Mewkin2;

/// <summary>What a character says.</summary>
public sealed class UITextBalloon : UICharaBalloonBase
{
    /// <param name="Target">Who says it.</param>
    /// <param name="Text">What it says.</param>
    /// <param name="OnClose">Told when it has been said.</param>
    public sealed record Data(MewkinBase Target, string Text, Action<UITextBalloon>? OnClose)
    {
        public string Text { get; set; } = Text;
        public Action<UITextBalloon>? OnClose { get; set; } = OnClose;
    }

    public Label label = null!;

    bool isTold;

    new Data? Given => base.Given as Data;
    public override int ShowPriority => (int)MewkinBalloonPriority.TextBalloon;
    public override MewkinBase? Target => Given?.Target;

    protected override bool CanVisible() => CanShow();

    /// <summary>The mayor speaks beside his list.</summary>
    protected override bool BelongsToScreen
        => Target is UniqueNPC { Id: NPCID.Village_Mayor_ID }
            && CameraManager.IsValid && CameraManager.I.Control.CurrentEvent == CameraControl.Event.ToMissionListView;

    protected override IEnumerator? OnOpen(object? param)
    {
        isTold = false;
        ChangeText(Given!.Text);
        return Begin();
    }

    protected override void LeaveLesson()
    {
        if (Utility.IsGlobalUIFade)
            StayReadable();
    }

    /// <summary>Whatever a lesson points at: words aren't for tapping.</summary>
    public void StayReadable() => Utility.StartUIHighlight(Owner);

    public void ChangeText(string text) => label.Text = text;

    protected override IEnumerator? OnClose()
    {
        TellClosed();
        return base.OnClose();
    }

    protected override void OnReturned()
    {
        TellClosed();
        base.OnReturned();
    }

    void TellClosed()
    {
        if (isTold)
            return;
        isTold = true;
        Given?.OnClose?.Invoke(this);
    }
}
