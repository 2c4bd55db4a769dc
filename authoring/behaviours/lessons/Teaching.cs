using Authoring.Characters;
using Mewkin2.VisualScripting;
using Vorneth.Sequences;
using Vorneth.VisualScripting;
using static Mewkin2.TutorialUI;

namespace Authoring.Behaviours.Lessons;

/// <summary>What most lessons do.</summary>
static class Teaching
{
    public const string Kinako = "キナコ", Mitarashi = "ミタラシ", Carpenter = "大工の トンカチ", Clerk = "おみせの ヨウカン", Mayor = "村長の モナカ";

    /// <summary>A tap goes on to the next line.</summary>
    public static TalkMessage Say(string who, params string[] lines)
        => new()
        {
            Name = "say",
            Messages = [.. lines.Select(line => new TalkMessage.MessageData { CharaName = who, Message = line.Spoken() })],
        };

    /// <param name="who">The name on the balloon.</param>
    /// <param name="npc">Who says it on the island, and moves along.</param>
    /// <param name="gesture">What they do with the first line.</param>
    /// <param name="lines">A tap goes on to the next.</param>
    public static TalkMessage Say(string who, int npc, string gesture, params string[] lines)
    {
        var talk = Say(who, lines);
        foreach (var message in talk.Messages)
            message.NpcId = npc;
        talk.Messages[0].NpcAnimation = ContentBuild.Get<Sequence>(Gestures.PathOf($"talk_{gesture}"));
        return talk;
    }

    /// <summary>The camera looks at somebody whom everyone knows, until <see cref="StepBack"/>.</summary>
    public static MoveCameraToChara Approach(int npc) => new() { Name = "approach", npcId = npc, Duration = 0.8f };

    public static MoveCameraToChara StepBack => new() { Name = "step back", IsStart = false, Duration = 0.6f, Distance = 26 };

    /// <summary>A button of the main screen grows in. Last of all in its lesson: before the end the player doesn't own it yet.</summary>
    public static FeatureUnlock Win(MarkerName button) => new() { Name = "win", key = button };

    /// <summary>Until the player sees nothing but the island. Whatever they are doing, they may go on with it.</summary>
    public static WaitForMainScene IslandInView => new() { Name = "island in view", EnabelFree = true };

    /// <summary>From below the box around something on the field up to what one sees of it.</summary>
    public static readonly Vector3 AtTheHouse = new(0, 130, 0), AtTheSite = new(0, 230, 0);

    /// <summary>The house stands low enough for what tells of fulfilled wishes to leave its roof free.</summary>
    public static MoveCameraToBuildingSpace FlyTo(int house, float distance = 26)
        => new()
        {
            Name = "fly", settingFacilityType_FacilityId = house, distance = distance, Offset = new Vector3(0, 0, 1.6f),
            LockMoveControl = true,
        };

    /// <summary>Nothing answers but this button.</summary>
    /// <param name="button">Waits for it.</param>
    /// <param name="arrow">Where it points.</param>
    /// <param name="delay">For so many seconds the player still enjoys what has just been won.</param>
    public static SpotlightButton Press(MarkerName button, ArrowDirection arrow = ArrowDirection.Auto, float delay = 0)
        => new() { Name = "press", key = button, withArrow = true, arrowDirection = arrow, delay = delay };

    /// <summary>The same for the button of a thing in a list. The arrow leaves the name of the next one free.</summary>
    public static SpotlightScrollViewByInt Choose(MarkerName list, ChildMarkerName button, int id)
        => new() { Name = "choose", key = list, childMarkerName = button, Id = id, withArrow = true, Offset = new(160, 0) };

    /// <summary>All screens close.</summary>
    public static ReturnInGame BackToTheIsland => new() { Name = "back to the island" };

    public static Func<UniversalConditionParam> Stands(int house)
        => () => new FacilityCondition { Name = "stands", settingFacilityType_FacilityId = house };

    /// <summary>Something is in the oven, or waits to be taken out.</summary>
    public static Func<UniversalConditionParam> HasWork(int house)
        => () => new CheckProduct { Name = "has work", settingFacilityType_FacilityId = house, Count = 1 };

    public static Func<UniversalConditionParam> IsIdle(int house) => () => When.Not(HasWork(house)());
}
