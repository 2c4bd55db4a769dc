using Authoring.Screens;

namespace Authoring.Scenes;

/// <summary>The start of the program: an empty stage, and what all scenes after it share.</summary>
sealed class BootScenes : IContent
{
    public void Declare(ContentList list)
    {
        list.BuiltIn(BootScene.ScenePath, static () => Template.From(SceneObject.Draft("Boot")));
        list.BuiltIn(CommonObjects.AssetPath, static () => Template.From(MakeCommon()));
    }

    static SceneObject MakeCommon()
    {
        var top = SceneObject.Draft("Common");
        top.KeepAcrossScenes = true;
        top.Add<CommonObjects>();
        top.Add<NetworkManager>();
        top.Add<SaveDataManager>();
        new SceneObject("Sound", top.Transform).Add<SoundManager>();
        CommonCanvas.Make().Transform.SetParent(top.Transform);
        return top;
    }
}
