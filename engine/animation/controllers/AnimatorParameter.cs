namespace Engine.Animation;

public enum ParameterKind
{
    Float, Int, Bool,

    /// <summary>A bool that the transition which it causes sets back.</summary>
    Trigger,
}

/// <summary>A value that decides about transitions, blends and speeds. Bools are 0 or 1.</summary>
[Serializable]
public sealed class AnimatorParameter
{
    int hash;

    AnimatorParameter() { }

    internal AnimatorParameter(string name, ParameterKind kind, float value) => (Name, Kind, Default) = (name, kind, value);

    [field: Saved] public string Name { get; private set; } = "";
    [field: Saved] public ParameterKind Kind { get; private set; }
    [field: Saved] public float Default { get; private set; }

    public int Hash => hash != 0 ? hash : hash = Animator.Hash(Name);
}
