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
    }

    /// <summary>Something that is made there.</summary>
    [Serializable]
    public sealed class RecipeItem
    {
        public SceneObject Root = null!;
        public UIThumbnailBase ItemThumbnail = null!;

        /// <summary>Tells from which level on it can be made.</summary>
        public SceneObject LockRoot = null!;

        public Label LockLvText = null!;
    }

    public const string AssetPath = "UI/FacilityDeco/FacilityDetailDialog";

    public Label levelText = null!;
    public RecipeItem[] recipeItems = [];

    Param param = null!;

    /// <summary>For rewards and shops: there is nothing to do but read.</summary>
    public static void OpenDialog(int facilityId)
    {
        var data = ServerDataManager.I;
        if (data.Facility.Get((TypeOfIFacility.Facility, facilityId)) is not { } facility)
            return;
        var owned = data.UserFacilityPossession.Find(owned => owned.FacilityId == facilityId) ?? new UserFacilityPossession { FacilityId = facilityId };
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
        MakeRecipeList(entry);
        OfferToBuild(this.param.OnClickBuild is not null, entry.CanBuild);
        return null;
    }

    /// <summary>All that can be made by now, and the next one.</summary>
    void MakeRecipeList(StoredFacility entry)
    {
        var level = ServerDataManager.I.UserArea.GetByAreaId(PlayerArea.Id)?.Level ?? 1;
        var recipes = entry.Facility.Recipes.OrderBy(static recipe => recipe.OpenUserLevel).ToList();
        var shown = recipes.Count(recipe => recipe.OpenUserLevel <= level) + 1;
        for (var i = 0; i < recipeItems.Length; i++)
        {
            var (row, recipe) = (recipeItems[i], i < shown ? recipes.ElementAtOrDefault(i) : null);
            row.Root.SetActiveCheck(recipe is not null);
            if (recipe is null)
                continue;
            row.ItemThumbnail.SetIcon(recipe.GetCreateItem());
            row.LockRoot.SetActiveCheck(recipe.OpenUserLevel > level);
            row.LockLvText.Text = $"Lv.{recipe.OpenUserLevel}";
        }
    }

    public void OnClickBuild() => param.OnClickBuild?.Invoke(param.Entry);
}
