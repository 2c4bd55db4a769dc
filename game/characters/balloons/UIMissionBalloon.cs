using System.Collections;
using Engine.UI;

namespace Mewkin2;

/// <summary>What a Mewkin tells in a lesson.</summary>
public sealed class UIMissionBalloon : UICharaBalloonBase
{
    public sealed record Data(MewkinBase Target, string Text);

    public Label label = null!;

    new Data? Given => base.Given as Data;
    public override int ShowPriority => (int)MewkinBalloonPriority.MissionBalloon;
    public override MewkinBase? Target => Given?.Target;

    protected override IEnumerator? OnOpen(object? param)
    {
        ChangeText(Given!.Text);
        return Begin();
    }

    protected override bool CanVisible() => CanShow() && Target!.IsStateTutorial;

    public void ChangeText(string text) => label.Text = text;
}
