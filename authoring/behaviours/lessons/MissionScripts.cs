using Mewkin2.VisualScripting;

namespace Authoring.Behaviours.Lessons;

/// <summary>What goes on beside a wish until it is fulfilled.</summary>
sealed class MissionScripts : IContent
{
    const float BetweenWaves = 5;

    public void Declare(ContentList list) => list.Add(MissionAssetPlayer.GetPath("remind"), static () => Remind().Make());

    /// <summary>The clerk waves at the player, again and again, whenever nothing lies over the island.</summary>
    static Machine<TutorialStateMachine> Remind()
    {
        var script = new Machine<TutorialStateMachine>("remind");
        var wave = script.Start("wave", new PlaySequenceNPC
        {
            Name = "wave",
            NpcId = NPCID.SHOP_KEEPER_ID,
            sequence = Acts.Of("seq_remind_wave", "wave", 2),
        });
        var rest = script.State("rest");
        wave.To(rest, When.Done);
        rest.To(wave, new IsInGameTop { Name = "is looking", StartCheckDelay = BetweenWaves });
        return script;
    }
}
