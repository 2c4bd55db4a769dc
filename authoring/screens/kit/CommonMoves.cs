/*
 * Registers five shared motions under one folder and fetches them by name, so Get finds only names
 * that Declare has registered.
 */
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>Motions that many screens share; each is saved once.</summary>
public sealed class CommonMoves : IContent
{
    public const string Press = "press", Release = "release", PopIn = "pop-in", PopOut = "pop-out", Beat = "beat";
    const string Folder = "ui/move/";

    public static TweenDataSequence Get(string name) => ContentBuild.Get<TweenDataSequence>(Folder + name);

    public void Declare(ContentList list)
    {
        // Press and Release move whatever is tagged "face", the same word that Kit tags its button
        // faces with; change both together.
        list.BuiltIn(Folder + Press, () => Moves.Press("face"));
        list.BuiltIn(Folder + Release, () => Moves.Release("face"));
        list.BuiltIn(Folder + PopIn, () => Moves.PopIn());
        list.BuiltIn(Folder + PopOut, () => Moves.PopOut());
        list.BuiltIn(Folder + Beat, () => Moves.Beat());
    }
}
