/*
 * Fetches two sequences through the content loader and keeps them, each null until its own load
 * has finished.
 */
using Vorneth.Sequences;

namespace Mewkin2;

// What Mewkins play on their way to work and back.
public sealed partial class FacilityManager
{
    const string Path_DropSequence = "ui/pickup/seq_mk_ui_pickup_drop", Path_WorkEndSequence = "chara/seq_mk_talk_goodjob";

    public Sequence? DropSequence { get; private set; }
    public Sequence? WorkEndSequence { get; private set; }

    async Task LoadSequences()
    {
        var content = ServiceLocator<IContentLoader>.Instance;
        // A second call skips what is already held and loads only what is still null.
        DropSequence ??= await content.LoadAsync<Sequence>(Path_DropSequence);
        WorkEndSequence ??= await content.LoadAsync<Sequence>(Path_WorkEndSequence);
    }
}
