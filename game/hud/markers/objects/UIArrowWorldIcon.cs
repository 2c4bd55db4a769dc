using System.Collections;

namespace Mewkin2;

/// <summary>Carries an arrow that points at a place on the island.</summary>
public sealed class UIArrowWorldIcon : WorldSpaceUIBase
{
    /// <param name="WorldPos">What it points at.</param>
    /// <param name="ForceShow">Also over menus and in other views.</param>
    public sealed record Data(Vector3 WorldPos, bool ForceShow);

    public Vector3 iconOffset;

    FrontUIBase? arrowIcon;

    new Data? Given => base.Given as Data;

    protected override IEnumerator? OnOpen(object? param)
    {
        arrowIcon = GameUI.I.FrontUI.Open(FrontUIType.ArrowIcon, new UIArrowIcon.ArrowParam { Parent = CachedTransform });
        return null;
    }

    protected override void OnReturned()
    {
        arrowIcon?.Close();
        arrowIcon = null;
    }

    protected override Vector3 GetWorldPosition() => (Given?.WorldPos ?? default) + iconOffset;
    protected override bool CanVisible() => Given is { ForceShow: true } || IsInGameScene && (Manager.IsVisibleByUI || IsMultipleEdit);
}
