using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Multilingual;

namespace Mewkin2;

/// <summary>Tells what a facility makes, and lets the player put it up.</summary>
public sealed class UIFacilityDetailDialog : UIThingDetailDialog<UIFacilityDetailDialog.Param>
{
    public sealed class Param : AppUIStackerDefaultParam
    {
        public Param(StoredFacility entry) => (Entry, IsDialog) = (entry, true);

        public StoredFacility Entry { get; }

        /// <summary>Without it there is no button for that.</summary>
        public Action<StoredFacility>? OnClickBuild { get; init; }

        /// <summary>Leads to the one that stands on the island.</summary>
        public Action<string>? OnClickLook { get; init; }
    }

    public const string AssetPath = "UI/FacilityDeco/FacilityDetailDialog";

    public Label levelText = null!;
    public UIFacilityDetail_ListItem[] recipeItems = [];

    Param param = null!;

    /// <summary>For rewards and shops: there is nothing to do but read.</summary>
    public static void OpenDialog(int facilityId)
    {
        var data = ServerDataManager.I;
        if (data.Facility.Get((TypeOfIFacility.Facility, facilityId)) is not { } facility)
            return;
        var owned = data.UserFacilityPossession.Find(owned => owned.FacilityId == facilityId)
            ?? new UserFacilityPossession { FacilityId = facilityId };
        var entry = new StoredFacility(facility, owned, data.UserFacility.GetFacilityById(facilityId).FirstOrDefault());
        CommonUI.I.Stacker.Open<UIFacilityDetailDialog>(AssetPath, new Param(entry)).Forget();
    }

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param!;
        var entry = this.param.Entry;
        Show(TextIdGame.FacilityDetail_Title, entry.Facility, entry.Facility.Name);
        // A house has a level; of plots there are many.
        levelText.Transform.Parent!.Owner.SetActive(!entry.Facility.IsGridFacility);
        levelText.Text = $"Lv.{Math.Max(1, entry.Placed?.Level ?? entry.Possession.Level)}";
        itemAmountRemaining.Transform.Parent!.Owner.SetActive(entry.Facility.IsGridFacility);
        itemAmountRemaining.Text = $"{entry.Amount} / {entry.Possession.PossessionCount}";
        UIFacilityDetail_ListItem.MakeRecipeList(recipeItems, entry.Facility.Recipes);
        // On a building site nothing is made yet, and few houses need the second line.
        foreach (var line in recipeItems.GroupBy(static recipe => recipe.Transform.Parent!.Owner))
            line.Key.SetActive(line.Any(static recipe => recipe.Owner.ActiveSelf));
        OfferToBuild(this.param.OnClickBuild is not null, entry.CanBuild, entry.Placed is not null && this.param.OnClickLook is not null);
        return null;
    }

    public void OnClickBuild() => param.OnClickBuild?.Invoke(param.Entry);
    public void OnClickLook() => param.OnClickLook?.Invoke(param.Entry.Placed!.UserFacilityId);
}
