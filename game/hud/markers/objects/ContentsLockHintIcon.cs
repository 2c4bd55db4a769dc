/*
 * Puts a text at a transform on the field, raised by worldOffset, for as long as the game scene
 * and the manager let it be seen.
 */
using System.Collections;
using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Tells what is missing before something on the field can be used.</summary>
public sealed class ContentsLockHintIcon : WorldSpaceUIBase
{
    public sealed record Param(Transform transform, string text);

    public Vector3 worldOffset;
    public Label label = null!;
    public UITransitionBase transition = null!;

    new Param? Given => base.Given as Param;
    public override bool GivesWay => true;
    protected override UITransitionBase? GetTransition() => transition;

    protected override IEnumerator? OnOpen(object? param)
    {
        label.Text = Given!.text;
        return null;
    }

    protected override bool CanVisible() => Manager.IsVisibleByUI && IsInGameScene;
    /// <summary>
    /// GetWorldPosition reads Given and its transform unchecked, so this has to turn false once
    /// either is gone.
    /// </summary>
    protected override bool CanUpdatePosition() => Given?.transform.IsAlive() == true;
    protected override Vector3 GetWorldPosition() => Given!.transform.Position + worldOffset;
}
