namespace Mewkin2;

// What a tap on it leads to.
public partial class UniqueNPC
{
    UniqueAIController? uniqueAI;

    /// <summary>The building site for which it works.</summary>
    [NotSaved] public IPlanningControl? BuildingTarget;

    /// <summary>The way to another area for which it works.</summary>
    [NotSaved] public IFixedAreaFacilityTarget? FixedAreaFacilityTargetControl;

    /// <summary>Lets it take part in its feature's screen; none for most.</summary>
    public UniqueAIController? UniqueAI => uniqueAI ??= Get<UniqueAIController>();

    static bool IsStoreOpen => ServiceLocator<IFieldScreens>.Instance is { IsStoreOpen: true };

    protected override bool CanTapDownDerived() => !IsStoreOpen;
    protected override bool CanTapUpDerived() => !IsStoreOpen;
    protected override void OnTapAction() => TapAction();

    /// <summary>The player has nothing else before them.</summary>
    public static bool CanOpenUI()
        => GameUI.IsValid && GameUI.I.Stacker.IsEmpty && GameManager.IsValid && GameManager.I.IsInGameScene && CommonUI.I.IsFree
            && ServiceLocator<IGameHud>.Instance is not { IsMenuOpen: true };

    public void TapAction()
    {
        switch (touchEvent)
        {
            case TouchEvent.Default:
                base.OnTapAction();
                break;
            case TouchEvent.OpenShop:
                OpenOrTell<ShopUIScene>(UIOpen.OpenShop);
                break;
            case TouchEvent.OpenMewkinShop:
                OpenScreen(UIOpen.OpenMewkinShopUI);
                break;
            case TouchEvent.OpenLottery:
                OpenOrTell<LotteryUIScene>(UIOpen.OpenLottery, FeatureTutorialType.Lottery);
                break;
            case TouchEvent.OpenMission:
                OpenOrTell<MissionUIScene>(UIOpen.OpenMission);
                break;
            case TouchEvent.OpenRepairMission:
                OpenOrTell<MissionUIScene>(UIOpen.OpenObjectiveMission, FeatureTutorialType.RepairMission);
                break;
            case TouchEvent.Building when BuildingTarget.OrNull() is { } site:
                if (CanOpenUI())
                    SoundEffects.Play(SE_ID.UI_FacilityTap);
                site.OnTapChara();
                break;
            case TouchEvent.OpenMoveArea when FixedAreaFacilityTargetControl.OrNull() is { } way && CanOpenUI():
                SoundEffects.Play(SE_ID.UI_FacilityTap);
                way.OnTapChara();
                break;
            case TouchEvent.OpenExpedition or TouchEvent.OpenShipping when CanOpenUI():
                base.OnTapAction();
                break;
        }
    }

    /// <summary>In its own screen it hears of the tap itself.</summary>
    /// <param name="lesson">Before that, the lesson makes the sounds.</param>
    void OpenOrTell<TScene>(Action open, FeatureTutorialType? lesson = null) where TScene : FeatureScene
    {
        if (GameManager.IsCurrentScene(typeof(TScene), isContainBase: true))
            UniqueAI?.Tap();
        else
            OpenScreen(open, lesson);
    }

    static void OpenScreen(Action open, FeatureTutorialType? lesson = null)
    {
        if (TapLog.Refuses(!CanOpenUI()))
            return;
        if (lesson is not { } type || ServiceLocator<ITutorials>.Instance?.IsReadFeatureTutorial(type) != false)
            SoundEffects.Play(SE_ID.UI_FacilityTap);
        open();
    }
}
