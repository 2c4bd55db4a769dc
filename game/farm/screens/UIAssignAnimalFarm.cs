using System.Collections;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Over an animal that has nothing to do, while the player holds the tray with what it likes.</summary>
public sealed class UIAssignAnimalFarm : WorldSpaceUIBase
{
    public sealed record Param(AnimalBase Target);

    public UITransitionBase transition = null!;

    AnimalBase? target;

    protected override UITransitionBase GetTransition() => transition;
    protected override Vector3 GetWorldPosition()
        => target.OrNull() is { } animal ? animal.Transform.Position + new Vector3(0, animal.Height, 0) : default;
    protected override bool CanVisible() => target.IsAlive();

    protected override IEnumerator? OnOpen(object? param)
    {
        target = (param as Param)?.Target;
        return null;
    }
}
