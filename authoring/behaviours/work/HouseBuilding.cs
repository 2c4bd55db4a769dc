/*
 * Gives one worker a round of hammering at the wall and sawing at the boards, both 0.24 up, ending
 * where it began.
 */
namespace Authoring.Behaviours.Work;

/// <summary>It will be a house, after the nap.</summary>
sealed class HouseBuilding : Craft
{
    public HouseBuilding() : base(null)
    {
        var (wall, boards) = (Spot(0.1f, -0.3f, 180, y: 0.24f), Spot(0.5f, 0.2f, 90, y: 0.24f));
        Shift(wall, "build", shift => shift
            .Do("hammer", 5).Sometimes(30, s => s.Do("ouch")).Go(boards).Do("saw", 4).Sometimes(35, s => s.Do("nod").Say("ねてないニャ")).Go(wall));
    }
}
