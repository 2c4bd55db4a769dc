namespace Engine.Animation;

/// <summary>How a layer meets what lies below it.</summary>
public enum LayerBlend
{
    Cover,

    /// <summary>Its movement comes on top of the one below.</summary>
    Add,

    /// <summary>Moves only what nothing below it moves.</summary>
    Fill,
}

/// <summary>
/// States of which one plays at a time, or two while it changes. Upper layers lie over the lower ones, on the whole body
/// or a part of it.
/// </summary>
[Serializable]
public sealed class ControllerLayer
{
    [Saved] internal List<ControllerState> StateList = [];
    [Saved] internal List<StateTransition> FromAny = [];
    [Saved] internal string[] Parts = [];
    readonly Lazy<Dictionary<int, ControllerState>> byHash;

    ControllerLayer() => byHash = new(Hashes);

    internal ControllerLayer(string name) : this() => Name = name;

    [field: Saved] public string Name { get; private set; } = "";

    /// <summary>At the start; each animator has its own from then on.</summary>
    [field: Saved] public float Weight { get; internal set; } = 1f;

    [field: Saved] public LayerBlend Blend { get; internal set; }

    /// <summary>The first one plays at the start.</summary>
    public IReadOnlyList<ControllerState> States => StateList;

    internal ControllerState? First => byHash.Value.Count > 0 ? StateList[0] : null;

    /// <summary>By the hash of its name, or of the layer's and its name with a dot between.</summary>
    internal ControllerState? Find(int hash) => byHash.Value.GetValueOrDefault(hash);

    Dictionary<int, ControllerState> Hashes()
    {
        var known = new Dictionary<int, ControllerState>(StateList.Count * 2);
        foreach (var state in StateList)
        {
            known.TryAdd(state.Hash, state);
            known.TryAdd(state.PathHash = Animator.Hash($"{Name}.{state.Name}"), state);
        }
        return known;
    }
}
