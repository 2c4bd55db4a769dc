/*
 * Makes the template that shows the fishing bridge growing by a level. It builds the same pieces
 * and spots as BridgePlace does, hands them to FishingLevelupDirection, and adds a sequence that
 * calls two of its functions at set frames. The sequence finds its object by the key Bridge.
 */
using Authoring.Behaviours;
using Authoring.Behaviours.Work;
using Mewkin2.Sequences;
using Mewkin2.Sequences.Timeline;
using Vorneth.Sequences;

namespace Authoring.Areas;

/// <summary>A copy of the bridge that can be seen to grow.</summary>
static class BridgeGrowth
{
    const string Bridge = "bridge";

    /// <summary>Frames: when the new piece rises, when the way to it is open, and the end.</summary>
    const int Rise = 12, Open = 30, End = 60;

    public static Template Make()
    {
        var root = SceneObject.Draft("bridge_growth");
        var show = root.Add<FishingLevelupDirection>();
        show.modelRoot = new SceneObject(Bridge, root.Transform);
        show.bridgeDataList.AddRange(BridgePlace.Build(show.modelRoot.Transform));
        // Spots come one by one: spot 0 belongs to a count of 1, spot 1 to 2. They follow the
        // pieces in the same list.
        for (var i = 0; i < Angling.Spots; i++)
            show.bridgeDataList.Add(new FishingControl.BridgeData
            {
                BridgeObject = BridgePlace.AddSpot(show.modelRoot.Transform, i),
                OpenSlotCount = i + 1,
            });
        // The key here, the prefix of the resolver and the binding of the track must agree, or the
        // calls find no object.
        var names = root.Add<BindingHolder>();
        names.entries.Add(new BindingHolder.Entry { key = Bridge, objects = [root] });
        show.director = root.Add<Director>();
        show.director.BindingResolver.Entries.Add(new BindingResolver.Entry { prefix = Bridge, holder = names });
        show.sequence = new Sequence(End, new TimelineSequence(),
            new Track(
                new TimelineCallFunctionTrack { SceneObjectBinding = new Binding(Bridge, Bridge) }, [],
                [Call(Rise, "UpdateBridge"), Call(Open, "UpdateEdge")])) { Name = "bridge_growth" };
        // Checked before the template is made, while the draft is complete.
        SequenceCheck.Run(show.sequence);
        return Template.From(root);
    }

    /// <summary>
    /// The function is known by its name alone, so the compiler won't notice when one is renamed.
    /// </summary>
    static Key Call(int frame, string what) => new(frame, new TimelineCallFunctionKey { key = what });
}
