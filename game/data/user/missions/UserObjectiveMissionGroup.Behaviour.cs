namespace Mewkin2.Net;

public partial class UserObjectiveMissionGroup
{
    public int CompleteCount => CountBefore(Steps?.Length ?? 0);

    /// <summary>All steps before this one are done, so that the first is always clear.</summary>
    public bool IsClearStep(int stepIndex) =>
        stepIndex < (Steps?.Length ?? 0) && ReceivedCount >= CountBefore(stepIndex);

    public int GetCurrentStepIndex() => GetStepIndex(ReceivedCount);

    /// <summary>The step in which the count lies, the last one when it lies beyond them all; -1 without steps.</summary>
    public int GetStepIndex(int progress)
    {
        var last = (Steps?.Length ?? 0) - 1;
        for (var index = 0; index < last; index++)
        {
            if (CountBefore(index + 1) >= progress)
                return index;
        }
        return last;
    }

    int CountBefore(int stepIndex)
    {
        var count = 0;
        for (var index = 0; index < stepIndex; index++)
            count += Steps![index].ClearCount;
        return count;
    }
}
