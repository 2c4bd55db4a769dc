using static Authoring.Behaviours.Steps;

namespace Authoring.Behaviours;

/// <summary>Those who wait in the shop for somebody to take them home try to be noticed, each in its way.</summary>
sealed class OnTheShelf : IContent
{
    /// <summary>By the number of the temper, from 1.</summary>
    static readonly string[] motions = ["stretch", "hop", "wave", "bow", "gaze", "groom"];

    public void Declare(ContentList list) => list.Add("bht/shop/stm_mk_shop_cell", Wait);

    static CommonRootStateMachine Wait()
    {
        var shelf = new Machine<CommonRootStateMachine>("mewkin-on-the-shelf").Given(ManekinMewkin.Key_PersonalityId);
        var stand = shelf.Start("Stand still", Steps.Wait(3f, 9f));
        for (var i = 0; i < motions.Length; i++)
        {
            var way = shelf.State(motions[i], Play(Acts.Of($"seq_shelf_{motions[i]}", motions[i])));
            stand.To(way, When.Done, Is(ManekinMewkin.Key_PersonalityId, i + 1), When.Chance(75));
            way.To(stand, When.Done);
        }
        var nod = shelf.State("nod", Play(Acts.Of("seq_shelf_nod", "nod")));
        stand.To(nod, When.Done);
        nod.To(stand, When.Done);
        return shelf;
    }
}
