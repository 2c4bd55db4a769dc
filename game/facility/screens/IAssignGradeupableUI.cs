using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>A work screen on which the player can also raise what it belongs to.</summary>
public interface IAssignGradeupableUI : IStackableUI
{
    public enum State
    {
        Init = 0,
        CreateAssign = 1,
        MewkinPlacement = 2,
        FacilityLevelUp = 3,
        ToCreateAssign = 4,
        ToMewkinPlacement = 5,
        ToFacilityLevelUp = 6,
    }

    State CurrentState { get; }

    void OnClickLevelupButton();
    void SkipTransition();
}
