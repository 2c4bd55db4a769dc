namespace Engine.Animation;

/// <summary>A clip, or several that blend by a parameter, and the ways out of it.</summary>
[Serializable]
public sealed class ControllerState
{
    [Saved] internal List<StateTransition> TransitionList = [];
    [Saved] internal StateMotion[] Motions = [];

    /// <summary>Which parameter blends the motions, and which one multiplies the speed; none where empty.</summary>
    [Saved] internal string BlendBy = "", SpeedBy = "";
    int hash;

    ControllerState() { }

    internal ControllerState(string name) => Name = name;

    [field: Saved] public string Name { get; private set; } = "";
    [field: Saved] public float Speed { get; internal set; } = 1f;

    public int Hash => hash != 0 ? hash : hash = Animator.Hash(Name);
    internal int PathHash { get; set; }
}

/// <summary>One clip of a state; it shows fully where the blending parameter has the value <see cref="At"/>.</summary>
[Serializable]
sealed class StateMotion
{
    [Saved] public AnimationClip? Clip;
    [Saved] public float At;
}

/// <summary>A way to another state of the same layer. All conditions must hold.</summary>
[Serializable]
sealed class StateTransition
{
    [Saved] public string To = "";

    /// <summary>In seconds, of fading over.</summary>
    [Saved] public float Fade;

    /// <summary>Waits until this share of the clip has played; in loops, of each turn. None below 0.</summary>
    [Saved] public float ExitTime = -1f;

    /// <summary>Where the next state begins, as a share of its clip.</summary>
    [Saved] public float Offset;

    [Saved] public List<StateCondition> Conditions = [];
}

public enum Comparison { Above, Below, Equal, Different }

[Serializable]
sealed class StateCondition
{
    [Saved] public string Parameter = "";
    [Saved] public Comparison Comparison;
    [Saved] public float Value;

    public bool Holds(float value) => Comparison switch
    {
        Comparison.Above => value > Value,
        Comparison.Below => value < Value,
        Comparison.Equal => value == Value,
        _ => value != Value,
    };
}
