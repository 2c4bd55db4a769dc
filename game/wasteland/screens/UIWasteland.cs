using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Multilingual;

namespace Mewkin2;

/// <summary>The player hands over what it takes to clear something wild. Some of it can be cleared from a certain level on.</summary>
public sealed class UIWasteland : UIBuildTopBase, IBuildingScreen
{
    public const string AssetPath = "UI/Wasteland/WastelandTop", AssetPath_Small = "UI/Wasteland/WastelandSmallTop";

    /// <summary>Shown in place of the materials while the player's level is too low.</summary>
    public SceneObject? lvLimitRoot, dropItemTable;
    public Label? lvLimitText, lvLimitLabel;

    public IWasteland Target => (IWasteland)TargetFacility;

    protected override string GetTitle() => Target.GetDispName();
    protected override int[] GetDropItemIds() => Planning!.GetPlanningRequireItemIds();

    /// <summary>Whoever works on small things doesn't belong to them.</summary>
    protected override bool IsNoIgnoreHide(MewkinBase mewkin) => Target is DecoWasteland && mewkin is UniqueNPC { Id: NPCID.DAIKU_ID };

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param!;
        Planning = Target.GetPlanningData();
        SetupLvLimit();
        yield return base.OnOpen(param);
    }

    void SetupLvLimit()
    {
        var required = (Target as Wasteland)?.DismantlingObject?.RequiredUserLevel ?? 0;
        var isTooEarly = PlayerArea.Level < required;
        lvLimitRoot.SetActiveCheck(isTooEarly);
        dropItemTable.SetActiveCheck(!isTooEarly);
        if (!isTooEarly)
            return;
        lvLimitLabel?.Text = Text(TextIdFacilityAndExpedition.Facility_LevelUp_NoEnoghLevel);
        lvLimitText?.Text = $"{required}";
        foreach (var cell in info.Cells)
            cell.Get<UIItemInfoAttach>()?.ChangeShowUserAmount(true);
    }

    protected override async Task<bool> RequestCompleteApi(CancellationToken token)
    {
        using var header = new FrozenHeader(UIGameTopHeader.ViewType.Coin);
        await Target.RequestRemovalApi(token);
        header.Keep();
        PlaySubCurrency().Forget();
        return true;
    }

    protected override void OnCompleteSelect()
    {
        if (Target is not DecoWasteland small)
            return;
        small.CanOpenUI = false;
        small.PlayItemCatchAndRemoval();
    }
}
