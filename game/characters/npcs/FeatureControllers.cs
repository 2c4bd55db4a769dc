/*
 * Gives three feature characters their own state machine by path, and turns calls from their
 * features into blackboard entries. The base UniqueAIController loads the machine, holds the
 * blackboard and pushes both onto the character's AIRunner; the classes here add just the path and
 * the keys of their feature.
 */
namespace Mewkin2;

/// <summary>Follows the lottery.</summary>
public sealed class LotteryMewkinAIController : UniqueAIController
{
    const string StateMachinePath = "bht/lottery/stm_mk_lottery";

    protected override string GetStateMachinePath() => StateMachinePath;
}

/// <summary>Knows how far the player is with what it has asked for.</summary>
public sealed class MissionMewkinAIController : UniqueAIController
{
    const string StateMachinePath = "bht/repairmission/stm_mk_repairmission";
    const string BlackboardKey_Achieved = "Achieved";
    const string BlackboardKey_IsAchieved = "IsAchieved";
    const string BlackboardKey_Recieved = "Recieved";
    const string BlackboardKey_IsComplete = "IsComplete";

    protected override string GetStateMachinePath() => StateMachinePath;

    public void UpdateAchieved(bool isAchieved)
    {
        // IsAchieved follows each call, while Achieved is only ever raised: after true and then
        // false, IsAchieved is false, but nothing here has lowered Achieved.
        Set(BlackboardKey_IsAchieved, isAchieved);
        if (isAchieved)
            Set(BlackboardKey_Achieved);
    }

    public void Recieved(bool isComplete)
    {
        Set(BlackboardKey_Recieved);
        Set(BlackboardKey_IsComplete, isComplete);
    }
}

/// <summary>Keeps the shop, and sees what the player looks at.</summary>
public sealed class ShopMewkinAIController : UniqueAIController
{
    const string StateMachinePath = "bht/shop/stm_mk_shop";
    const string BlackboardKey_SelectItem = "SelectItem";
    const string BlackboardKey_ShouldBuyable = "ShouldBuyable";
    const string BlackboardKey_Buy = "Buy";

    protected override string GetStateMachinePath() => StateMachinePath;

    public override void CloseUI()
    {
        // The base raises both OpenUI and IsOpenUI on opening but lowers only IsOpenUI on closing,
        // so the shop lowers OpenUI itself.
        Set(BlackboardKey_OpenUI, false);
        base.CloseUI();
    }

    public void SelectItem(bool shouldBuyable)
    {
        Set(BlackboardKey_SelectItem);
        Set(BlackboardKey_ShouldBuyable, shouldBuyable);
    }

    public void Buy() => Set(BlackboardKey_Buy);
}
