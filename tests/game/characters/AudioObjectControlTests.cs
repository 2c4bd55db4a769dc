using System.Numerics;
using Vorneth.VisualScripting;

namespace Game.Tests.Characters;

public class AudioObjectControlTests
{
    /// <summary>Of one who is usually half as loud.</summary>
    [Theory]
    [InlineData(0.5f, false, 0f, 0.25f)]
    [InlineData(2f, false, 0f, 0.5f)]
    [InlineData(1f, true, 0f, 0f)]
    [InlineData(1f, true, 0.4f, 0.2f)]
    public void Size_and_walls_make_sounds_quieter(float size, bool isIndoor, float openRate, float expected)
    {
        _ = new World();
        var cat = new SceneObject("cat").Transform;
        cat.LocalScale = new Vector3(size);
        var control = new AudioObjectControl(cat, null) { MasterVolumeRate = 0.5f };
        control.PreLateExecute();
        control.LateUpdateAudioInFacility(isIndoor, openRate);
        Assert.Equal(expected, control.VolumeRate, 0.0001f);
    }

    [Fact]
    public void Ending_all_sounds_forgets_where_their_handles_are_kept()
    {
        _ = new World();
        var notes = new Blackboard();
        notes.Set("purr", 1);
        notes.Set("goal", 2);
        var control = new AudioObjectControl(new SceneObject("cat").Transform, notes);
        control.AddAudioHandlerKey("purr");
        control.AudioStopAll();
        Assert.Equal(["goal"], notes.GetKeys());
    }
}
