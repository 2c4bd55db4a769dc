using System.Collections;

namespace Mewkin2;

/// <summary>A Mewkin has something to tell about a mission.</summary>
public sealed class UIMissionNotificationIcon : UICharaBalloonBase
{
    public sealed class Param
    {
        public required MewkinBase Target;

        /// <summary>It leads a lesson.</summary>
        public bool IsTutorialCharactor;

        public bool IsWasteland;

        /// <summary>What a tap begins; none leads to the missions.</summary>
        public Action? OnTap;
    }

    new Param? Given => base.Given as Param;
    public override int ShowPriority => (int)MewkinBalloonPriority.MissionNotificationIcon;
    public override MewkinBase? Target => Given?.Target;

    protected override IEnumerator? OnOpen(object? param) => Begin();

    bool CanBeHeard => Target is not PlayerMewkin { IsWorkable: false } && IsIslandInView && IsInGameScene;

    protected override bool CanVisible() => CanShow() && CanBeHeard;
    public override bool IsCall => Given is { OnTap: not null } && IsPossible && CanBeHeard;

    public override void OnClick()
    {
        if (IsClosing)
            return;
        SoundEffects.Play(SE_ID.UI_ApplyDown);
        OnPlay();
    }

    public override bool TakeTap(MewkinBase owner)
    {
        owner.Mew();
        OnPlay();
        return true;
    }

    public void OnPlay()
    {
        if (Given is { OnTap: { } tap })
            tap();
        else if (Given is { IsWasteland: false })
            UIOpen.OpenMission();
        else
            Given?.Target.Get<ITapHandler>()?.OnTapUp();
    }
}
