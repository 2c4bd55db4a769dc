using Mewkin2;
using Vorneth.VisualScripting;
using Vorneth.VisualScripting.UniversalActions;

namespace Authoring.Behaviours;

/// <summary>A little life to look at in the show of running graphs.</summary>
sealed class SampleDay : IContent
{
    public void Declare(ContentList list) => list.Add("show/sample-day", Make);

    static CommonRootStateMachine Make()
    {
        var day = new Machine<CommonRootStateMachine>("sample-day");
        var idle = day.Start("Look around", Mood("Idle"), Wait(1.5f, 1f));
        var pause = day.State("Take a pause", Mood("PersonalPause"), Wait(3f));
        var excited = day.State("Be happy", Mood("Excited"), Wait(2f));
        var talk = day.State("Tell a story", Mood("Talk"), Wait(2f, 1f));
        idle.To(pause, When.Done, When.Chance(40)).To(excited, When.Done, When.Chance(50)).To(talk, When.Done);
        pause.To(idle, When.Done);
        excited.To(talk, When.Done);
        talk.To(idle, When.Done);
        return day;
    }

    static UniversalActionParam Mood(string name) => new WriteStringActionParam { Name = "mood", Target = "Mood", Value = name };
    static UniversalActionParam Wait(float seconds, float more = 0f) => new WaitActionParam { Name = "wait", Duration = seconds, Error = more };
}
