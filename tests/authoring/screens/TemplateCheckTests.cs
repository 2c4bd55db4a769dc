/*
 * Builds one small screen at a time, with a single fault in it, and compares the build's message
 * with the expected place and words. Complete fills in all that the screen must have, and each
 * fault then spoils one thing. ErrorOf runs the build in a temporary folder and hands back the
 * message, or null when the screen is accepted.
 */
using Authoring.Screens;
using Engine;
using Engine.Animation;
using Engine.UI;
using Xunit;

namespace Authoring.Tests.Screens;

/// <summary>
/// The question mark decides what may be missing: a screen without a note passes, one without a
/// title or an oven is refused.
/// </summary>
public sealed class Bakery : Component
{
    public Label title = null!;
    public Label? note;
    public Oven oven = null!;

    /// <summary>
    /// Parts inside a part are checked too and are named by their whole way, as in oven.open.
    /// </summary>
    [Serializable]
    public sealed class Oven
    {
        public Button open = null!;
    }
}

/// <summary>What the content build refuses in a screen, and how it says so.</summary>
public sealed class TemplateCheckTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("screens").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    /// <summary>
    /// Two errors at once would throw here, so each fault must lead to exactly one message. The
    /// given file and line are the place that most faults must report.
    /// </summary>
    string? ErrorOf(Action<SceneObject, Bakery> make)
    {
        var list = new ContentList();
        list.Screen("UI/Bakery", make, file: "Bakery.cs", line: 7);
        return ContentBuild.Run(list, folder).Errors.SingleOrDefault()?.Message;
    }

    /// <summary>
    /// Leaves the note out on purpose, so each use also shows that an optional part raises no
    /// error.
    /// </summary>
    static void Complete(SceneObject top, Bakery bakery, string title = "パンや")
    {
        bakery.title = SceneObject.Rect("Title", top.Transform).Add<Label>();
        bakery.title.Text = title;
        bakery.oven = new Bakery.Oven { open = SceneObject.Rect("Open", top.Transform).Add<Button>() };
    }

    [Fact]
    public void What_may_be_missing_may_be_missing() => Assert.Null(ErrorOf((top, bakery) => Complete(top, bakery)));

    /// <summary>
    /// In the last row the icon is refused where it is asked for, so the message names this source
    /// file and not the screen's declared place.
    /// </summary>
    public static TheoryData<Action<SceneObject, Bakery>, string, string> Faults => new()
    {
        { static (top, bakery) => { Complete(top, bakery); bakery.title = null!; }, "Bakery.cs(7)", "Bakery of 'Bakery' needs its title" },
        { static (top, bakery) => { Complete(top, bakery); bakery.oven.open = null!; }, "Bakery.cs(7)", "needs its oven.open" },
        { static (top, bakery) => Complete(top, bakery, "パン𒀀"), "Bakery.cs(7)", "'Bakery/Title' writes" },
        { static (top, bakery) => { Complete(top, bakery); Wag(top, "j_tial"); }, "Bakery.cs(7)", "the clip 'wag' moves 'j_tial'" },
        {
            static (top, bakery) => { Complete(top, bakery); top.Transition(Moves.PopIn("lid"), Moves.PopOut()); },
            "Bakery.cs(7)", "'pop-in' of 'Bakery' moves what is tagged \"lid\"" },
        { static (_, _) => Icons.Get("bnu"), "TemplateCheckTests.cs(", "no icon 'bnu'" },
    };

    /// <summary>
    /// The clip moves a joint by name, and the screen has no object of that name below it. The
    /// fault lies in the pairing of clip and screen, not in the clip alone.
    /// </summary>
    static void Wag(SceneObject top, string joint)
    {
        var clip = Clip.Make("wag", 1);
        clip.Bone(joint).Swing(4);
        top.Add<Animator>().Controller = new ControllerMaker("cat").Layer("Tail").State("Wag", clip);
    }

    /// <summary>
    /// The rows hold functions, which can't be stored during discovery, so they are made at run
    /// time.
    /// </summary>
    [Theory, MemberData(nameof(Faults), DisableDiscoveryEnumeration = true)]
    public void Faults_are_refused_with_their_place(Action<SceneObject, Bakery> make, string place, string fault)
    {
        var error = ErrorOf(make);
        Assert.Contains(place, error);
        Assert.Contains(fault, error);
    }
}
