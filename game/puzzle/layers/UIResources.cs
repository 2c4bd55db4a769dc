/*
 * Looks up the first template whose root part is a T or derives from it; null if none.
 */
namespace Mewkin2.Puzzle;

/// <summary>What a layer can open.</summary>
public sealed class UIResources : DataAsset
{
    public Template[] _resources = [];

    public Template? Find<T>() where T : CanvasUIBase => Array.Find(_resources, static template => template.Root.Get<CanvasUIBase>() is T);
}
