using Authoring.Clay;
using Authoring.Models.Building;

namespace Authoring.Behaviours.Building;

/// <summary>What comes to a house that is to rise: a carpenter with a corner to work in, and the pace of the show.</summary>
sealed class LevelUpSite : IContent
{
    public void Declare(ContentList list)
    {
        list.Model(new Workplace());
        list.Model(new Hammer());
        list.Model(new NailedBoard());
        list.Model(new Crate());
        list.Add(LevelupBuildObject.AssetPath, Make);
        list.Add(LevelupBuildObject.SettingPath, static () => new FacilityLevelupSetting
        {
            Name = "level-up", facilityRimSetting = Glow("#FFB347"), objectRimSetting = Glow("#FFC93C"),
            levelUpObjectAfterDelay = 0.3f, levelUpRecipeSpeedUpAllDelay = 0.3f, levelUpRecipeSppedUpAfterDelay = 0.4f,
        });
        foreach (var (path, motion, times, words) in ((string, string, int, string[])[])
            [
                (LevelupBuildObject.MewkinSequencePaths[0], "appear", 1, []),
                (LevelupBuildObject.MewkinSequencePaths[1], "gaze", 1, []),
                (LevelupBuildObject.MewkinSequencePaths[2], "salute", 1, []),
                (LevelupBuildObject.MewkinSequencePaths[3], "hammer", 2, ["いくニャー！", "トンテンカン！"]),
                (LevelupBuildObject.MewkinSequencePaths[4], "nod", 1, ["まかせるニャ"]),
                (LevelupBuildObject.MewkinSequencePaths[5], "hop", 1, ["ざいりょう ここニャ！"]),
            ])
            list.Add(path, () => words is []
                ? Acts.Of(ContentList.NameOf(path), motion, times).Make()
                : Acts.Of(ContentList.NameOf(path), motion, times).At(0.1f, Steps.Say(words)).Make());
    }

    static FacilityLevelupSetting.RimSetting Glow(string color) => new() { rimColor = Color.Hex(color) };

    static Template Make()
    {
        var root = SceneObject.Draft("ui_assign_leveup_obj");
        var site = root.Add<LevelupBuildObject>();
        Workshop.Place(ContentBuild.Get<Template>(ModelPackages.PathOf(new Workplace())), root.Transform);
        site.carryObject = Sites.AddCrate(root, new Vector3(-0.6f, 0.03f, 0.05f));
        site.mewkinPos = new SceneObject("builder", root.Transform).Transform;
        site.mewkinPos.LocalPosition = new Vector3(0.12f, 0.03f, 0);
        site.hammerObject = Sites.AddHammer(site.mewkinPos);
        return Template.From(root);
    }
}
