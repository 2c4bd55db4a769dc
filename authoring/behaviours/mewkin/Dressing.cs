using static Authoring.Behaviours.Steps;

namespace Authoring.Behaviours;

/// <summary>
/// What a Mewkin does before the mirror: it waits patiently, with little ways of its own, and is happy about what is new.
/// </summary>
sealed class Dressing : IContent
{
    const string Ways = "bht/mewkindetail/stm_mk_ui_mewkindetail", Changed = "ui/mewkindetail/seqg_ui_mewkindetail_clothes_changed",
        Greeting = "ui/mewkinshop/seqg_ui_mewkinshop_tapaction";

    public void Declare(ContentList list)
    {
        list.Add(Ways, Linger);
        list.Add(Changed, static () => AnyOf("dressed", "joy", "hop", "dance", "pause_proud", "wave"));
        list.Add(Greeting, static () => AnyOf("greeting", "wave", "bow", "dance", "salute", "pause_shy", "hop"));
        RaiseHand(list);
    }

    internal static SequenceGroup AnyOf(string name, params string[] motions) => new()
    {
        Name = name, SequenceDataList =
        [
            .. motions.Select(motion => new SequenceGroup.SequenceData { sequence = Acts.Of($"seq_{name}_{motion}", motion) }),
        ],
    };

    /// <summary>Who is chosen from a list is happy about it, and waves until it is somebody else's turn.</summary>
    static void RaiseHand(ContentList list)
    {
        string[] motions = ["hop", "wave", "bow"];
        for (var i = 0; i < motions.Length; i++)
        {
            var (path, motion) = (UIMewkinManekinListItem.HandUpSequencePath[i], motions[i]);
            list.Add(path, () => Acts.Of(ContentList.NameOf(path), motion).Make());
        }
    }

    static CommonRootStateMachine Linger()
    {
        var ways = new Machine<CommonRootStateMachine>("dressing-room");
        var stand = ways.Start("Stand still", Wait(6f, 2.5f));
        var nod = ways.State("Nod", Play(Acts.Of("seq_room_nod", "nod")));
        var groom = ways.State("Groom", Play(Acts.Of("seq_room_groom", "groom")));
        var stretch = ways.State("Stretch", Play(Acts.Of("seq_room_stretch", "stretch")));
        stand.To(nod, When.Done, When.Chance(40)).To(groom, When.Done, When.Chance(50)).To(stretch, When.Done);
        foreach (var way in (StateMaker[])[nod, groom, stretch])
            way.To(stand, When.Done);
        return ways;
    }
}
