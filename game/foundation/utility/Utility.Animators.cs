using Engine.Animation;

namespace Mewkin2;

public static partial class Utility
{
    /// <summary>All numbers and bools go back to their defaults; triggers stay as they are.</summary>
    public static void SetDefaultAnimatorParameters(Animator animator)
    {
        for (var i = 0; i < animator.Parameters.Count; i++)
            SetDefaultAnimatorParameter(animator, animator.Parameters[i]);
    }

    public static void SetDefaultAnimatorParameter(Animator animator, AnimatorParameter parameter)
    {
        if (parameter.Kind != ParameterKind.Trigger)
            animator.SetFloat(parameter.Hash, parameter.Default);
    }
}
