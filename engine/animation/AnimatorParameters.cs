namespace Engine.Animation;

/// <summary>The values of one animator's parameters.</summary>
sealed class AnimatorParameters
{
    IReadOnlyList<AnimatorParameter> known = [];
    float[] values = new float[16];

    /// <summary>Those of another controller, at their start.</summary>
    public void Take(IReadOnlyList<AnimatorParameter> known)
    {
        this.known = known;
        if (values.Length < known.Count)
            values = new float[known.Count];
        Reset();
    }

    public void Reset()
    {
        for (var i = 0; i < known.Count; i++)
            values[i] = known[i].Default;
    }

    /// <summary>The value of a parameter by name; a controller that asks for one it doesn't have gets the other value.</summary>
    public float Get(string name, float otherwise = 0f)
    {
        for (var i = 0; i < known.Count; i++)
            if (known[i].Name == name)
                return values[i];
        return otherwise;
    }

    /// <summary>By the hash of the name. A parameter that isn't there stays 0.</summary>
    public float this[int hash]
    {
        get => IndexOf(hash) is >= 0 and var index ? values[index] : 0f;
        set
        {
            if (IndexOf(hash) is >= 0 and var index)
                values[index] = value;
        }
    }

    int IndexOf(int hash)
    {
        for (var i = 0; i < known.Count; i++)
            if (known[i].Hash == hash)
                return i;
        return -1;
    }

    public bool Hold(List<StateCondition> conditions)
    {
        foreach (var condition in conditions)
            if (!condition.Holds(Get(condition.Parameter)))
                return false;
        return true;
    }

    /// <summary>Sets the triggers back that caused a transition.</summary>
    public void Consume(List<StateCondition> conditions)
    {
        foreach (var condition in conditions)
            for (var i = 0; i < known.Count; i++)
                if (known[i].Kind == ParameterKind.Trigger && known[i].Name == condition.Parameter)
                    values[i] = 0f;
    }
}
