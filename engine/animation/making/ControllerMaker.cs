namespace Engine.Animation;

/// <summary>
/// Makes controllers that read like their diagram:
/// <code>
/// new ControllerMaker("bird").Bool("IsMove")
///     .Layer("Base Layer")
///     .State("Idle", idle).When("IsMove").Go("Walk", 0.15f)
///     .State("Walk", walk).Unless("IsMove").Go("Idle", 0.2f)
/// </code>
/// Conditions count for the next Go. The first state of a layer plays at the start.
/// </summary>
public sealed class ControllerMaker(string name)
{
    readonly AnimationController made = new() { Name = name };
    ControllerLayer? layer;
    ControllerState? state;
    StateTransition way = new();

    public ControllerMaker Float(string parameter, float value = 0f) => Add(parameter, ParameterKind.Float, value);
    public ControllerMaker Int(string parameter, int value = 0) => Add(parameter, ParameterKind.Int, value);
    public ControllerMaker Bool(string parameter, bool value = false) => Add(parameter, ParameterKind.Bool, value ? 1f : 0f);
    public ControllerMaker Trigger(string parameter) => Add(parameter, ParameterKind.Trigger, 0f);

    ControllerMaker Add(string parameter, ParameterKind kind, float value)
    {
        if (made.ParameterList.Exists(p => p.Name == parameter))
            throw Error($"has two parameters called '{parameter}'");
        made.ParameterList.Add(new AnimatorParameter(parameter, kind, value));
        return this;
    }

    /// <param name="parts">Objects that the layer is for, with all that hangs below them; the whole body when none is named.</param>
    public ControllerMaker Layer(string name, float weight = 1f, LayerBlend blend = LayerBlend.Cover, params string[] parts)
    {
        made.LayerList.Add(layer = new ControllerLayer(name) { Weight = weight, Blend = blend, Parts = parts });
        state = null;
        return this;
    }

    /// <summary>Without a clip, the state leaves the body at rest, and in upper layers to the lower ones.</summary>
    public ControllerMaker State(string name, AnimationClip? clip = null, float speed = 1f)
        => State(name, speed, "", clip is null ? [] : [(0f, clip)]);

    /// <summary>Clips that blend by a parameter: each shows fully at its value.</summary>
    public ControllerMaker Blend(string name, string parameter, params (float At, AnimationClip Clip)[] clips)
        => State(name, 1f, parameter, clips);

    ControllerMaker State(string name, float speed, string blendBy, (float At, AnimationClip Clip)[] clips)
    {
        var states = (layer ?? throw Error($"needs a layer before state '{name}'")).StateList;
        if (states.Exists(s => s.Name == name))
            throw Error($"has two states called '{name}' on layer '{layer.Name}'");
        states.Add(state = new ControllerState(name)
        {
            Speed = speed,
            BlendBy = blendBy,
            Motions = [.. clips.OrderBy(c => c.At).Select(c => new StateMotion { At = c.At, Clip = c.Clip })],
        });
        return this;
    }

    /// <summary>A parameter that multiplies the state's speed.</summary>
    public ControllerMaker SpeedBy(string parameter)
    {
        (state ?? throw Error($"needs a state for the speed by '{parameter}'")).SpeedBy = parameter;
        return this;
    }

    /// <summary>The next ways lead from every state of the layer.</summary>
    public ControllerMaker FromAny()
    {
        state = null;
        return this;
    }

    public ControllerMaker When(string parameter) => If(parameter, Comparison.Different, 0f);
    public ControllerMaker Unless(string parameter) => If(parameter, Comparison.Equal, 0f);

    public ControllerMaker If(string parameter, Comparison comparison, float value)
    {
        way.Conditions.Add(new StateCondition { Parameter = parameter, Comparison = comparison, Value = value });
        return this;
    }

    /// <summary>Only after that share of the clip.</summary>
    public ControllerMaker After(float share = 1f)
    {
        way.ExitTime = share;
        return this;
    }

    /// <param name="fade">In seconds.</param>
    /// <param name="offset">The share of the next state's clip that is left out.</param>
    public ControllerMaker Go(string state, float fade = 0f, float offset = 0f)
    {
        if (way.Conditions.Count == 0 && way.ExitTime < 0f)
            throw Error($"would go to '{state}' at once: say when, or after which share of the clip");
        (way.To, way.Fade, way.Offset) = (state, fade, offset);
        (this.state?.TransitionList ?? layer!.FromAny).Add(way);
        way = new StateTransition();
        return this;
    }

    /// <summary>Checks that every name leads somewhere.</summary>
    public AnimationController Done()
    {
        foreach (var layer in made.LayerList)
        {
            var ways = layer.FromAny.Concat(layer.StateList.SelectMany(s => s.TransitionList)).ToArray();
            if (Array.Find(ways, w => !layer.StateList.Exists(s => s.Name == w.To)) is { } lost)
                throw Error($"goes to '{lost.To}', which layer '{layer.Name}' doesn't have");
            var asked = ways.SelectMany(w => w.Conditions).Select(c => c.Parameter)
                .Concat(layer.StateList.SelectMany(s => new[] { s.BlendBy, s.SpeedBy }));
            if (asked.FirstOrDefault(p => p.Length > 0 && !made.ParameterList.Exists(known => known.Name == p)) is { } unknown)
                throw Error($"asks for parameter '{unknown}', which it doesn't have");
        }
        return made;
    }

    public static implicit operator AnimationController(ControllerMaker maker) => maker.Done();

    InvalidOperationException Error(string what) => new($"controller {made.Name} {what}");
}
