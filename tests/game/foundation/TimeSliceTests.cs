using System.Collections;
using Vorneth;

namespace Game.Tests.Foundation;

public class TimeSliceTests
{
    readonly World world = new();

    sealed class Host : Component;

    [Theory]
    [InlineData(60, true)]
    [InlineData(0, false)]
    public void Long_work_pauses_only_when_the_frames_time_is_spent(float seconds, bool endsAtOnce)
    {
        var done = 0;
        new SceneObject().Add<Host>().StartRoutine(Work(2).TimeSlice(seconds));
        Assert.Equal(endsAtOnce, done == 12);
        for (var frame = 0; frame < 20; frame++)
            world.Step(0.1f);
        Assert.Equal(12, done);

        IEnumerator Work(int depth)
        {
            for (var i = 0; i < 3; i++)
            {
                done++;
                Thread.SpinWait(100);
                yield return LightYield.Instance;
                if (depth > 1)
                    yield return Work(depth - 1);
            }
        }
    }
}
