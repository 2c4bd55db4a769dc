namespace Engine.Animation;

/// <summary>
/// Moves its object and all below it as a controller says. It runs after tweens and before late updates; whatever a late
/// update changes lies on top until the next frame.
/// </summary>
public sealed class Animator : Component, IAnimationStep
{
    /// <summary>
    /// What nobody sees keeps its time and its events, and takes its pose in one of so many frames. Where nothing but time
    /// passes, that waits too, until the turn comes or somebody asks.
    /// </summary>
    const int UnseenPace = 8;

    static int made;

    readonly int turn = made++;
    [Saved] AnimationController? controller;
    readonly AnimatorParameters parameters = new();

    /// <summary>Those of the controller come first; others wait for one that has more.</summary>
    readonly List<AnimatorLayer> layers = [];
    int layerCount;
    readonly List<GraphOutput> outputs = new(16);
    Pose? pose;
    float waiting;
    bool mayWait, isPoseOver;

    [field: Saved] public float Speed { get; set; } = 1f;

    /// <summary>Goes on while the game's time stands still.</summary>
    [field: Saved] public bool Unscaled { get; set; }

    /// <summary>Animators on these layers take it easy while no camera shows them.</summary>
    public static int RestingLayers
    {
        get => World.Current.Animations.RestingLayers;
        set => World.Current.Animations.RestingLayers = value;
    }

    /// <summary>Another controller begins anew; an override of the same one goes on where it is.</summary>
    public AnimationController? Controller
    {
        get => controller;
        set
        {
            var same = value?.Source == controller?.Source;
            controller = value;
            if (!same)
                Restart();
        }
    }

    public IReadOnlyList<AnimatorParameter> Parameters => controller?.Parameters ?? [];

    /// <summary>The number that stands for a name of a state or parameter.</summary>
    public static int Hash(string name)
    {
        var hash = 2166136261;
        foreach (var letter in name)
            hash = (hash ^ letter) * 16777619;
        return (int)hash;
    }

    public int LayerCount => Ready();

    /// <summary>-1 when no layer has that name.</summary>
    public int FindLayer(string name)
    {
        for (var i = 0; i < LayerCount; i++)
            if (layers[i].Plan.Name == name)
                return i;
        return -1;
    }

    public void SetLayerWeight(int layer, float weight)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual(layer, LayerCount);
        layers[layer].Weight = weight;
    }

    public bool HasState(int hash, int layer = 0) => layer >= 0 && layer < LayerCount && layers[layer].Plan.Find(hash) is not null;

    public void Play(string state, int layer = 0, float normalizedTime = 0f) => Play(Hash(state), layer, normalizedTime);

    /// <summary>
    /// Plays a state from there on, whatever played before. <see cref="State"/> knows it at once, the pose follows with the
    /// next step or <see cref="Evaluate"/>. Does nothing when the layer has no such state.
    /// </summary>
    public void Play(int state, int layer = 0, float normalizedTime = 0f)
    {
        if (HasState(state, layer))
            layers[layer].Play(layers[layer].Plan.Find(state), normalizedTime, controller!);
    }

    public void CrossFade(string state, float seconds, int layer = 0, float normalizedTime = 0f)
        => CrossFade(Hash(state), seconds, layer, normalizedTime);

    public void CrossFade(int state, float seconds, int layer = 0, float normalizedTime = 0f)
    {
        if (HasState(state, layer))
            layers[layer].FadeTo(layers[layer].Plan.Find(state)!, seconds, normalizedTime, controller!, parameters, CurrentPose());
    }

    /// <summary>What the layer plays; while it fades over, what it comes from.</summary>
    public StateInfo State(int layer = 0) => layer >= 0 && layer < LayerCount ? InfoOf(layers[layer].Current) : default;

    /// <summary>Where the layer fades to.</summary>
    public StateInfo NextState(int layer = 0) => layer >= 0 && layer < LayerCount ? InfoOf(layers[layer].Next) : default;

    public bool IsFading(int layer = 0) => layer >= 0 && layer < LayerCount && layers[layer].IsFading;

    static StateInfo InfoOf(StatePlay play)
        => play.State is { } state ? new StateInfo(state.Hash, state.PathHash, (float)play.Time, play.Length, play.Loops) : default;

    public float GetFloat(int hash) => Values[hash];
    public int GetInt(int hash) => (int)Values[hash];
    public bool GetBool(int hash) => Values[hash] != 0f;
    public float GetFloat(string name) => GetFloat(Hash(name));
    public int GetInt(string name) => GetInt(Hash(name));
    public bool GetBool(string name) => GetBool(Hash(name));

    /// <summary>Parameters that the controller doesn't have are ignored, here and below.</summary>
    public void SetFloat(int hash, float value) => Values[hash] = value;
    public void SetInt(int hash, int value) => SetFloat(hash, value);
    public void SetBool(int hash, bool value) => SetFloat(hash, value ? 1f : 0f);
    public void SetTrigger(int hash) => SetFloat(hash, 1f);
    public void SetFloat(string name, float value) => SetFloat(Hash(name), value);
    public void SetInt(string name, int value) => SetFloat(Hash(name), value);
    public void SetBool(string name, bool value) => SetBool(Hash(name), value);
    public void SetTrigger(string name) => SetTrigger(Hash(name));

    AnimatorParameters Values
    {
        get
        {
            Ready();
            return parameters;
        }
    }

    /// <summary>Moves on by some time and shows it at once; with 0, states and pose catch up with what was just played or set.</summary>
    public void Evaluate(float seconds) => Evaluate(seconds, isPosed: true);

    void Evaluate(float seconds, bool isPosed)
    {
        if (Owner.IsGone)
            return;
        var pose = CurrentPose();
        Ready();
        if (isPosed)
            pose.Begin();
        Advance(seconds);
        if (isPosed)
            TakePose(pose);
        else
            NoteOutputs(pose);
        pose.TellEvents();
    }

    void Advance(float seconds)
    {
        for (var i = 0; i < layerCount; i++)
            layers[i].Advance(seconds * Speed, controller!, parameters, CurrentPose());
    }

    void TakePose(Pose pose)
    {
        for (var i = 0; i < layerCount; i++)
            layers[i].AddTo(pose, parameters, i == 0);
        foreach (var output in outputs)
            output.AddTo(pose);
        pose.Apply();
    }

    void NoteOutputs(Pose pose)
    {
        pose.OnlyNotes = true;
        foreach (var output in outputs)
            output.AddTo(pose);
        pose.OnlyNotes = false;
    }

    /// <summary>Puts everything back to rest, looks the objects up anew, and begins from the start with default parameters.</summary>
    public void Rebind() => Restart();

    void Restart()
    {
        if (!isPoseOver)
            pose?.Restore();
        (isPoseOver, layerCount) = (true, 0);
    }

    /// <summary>Whoever asks or changes something finds it at the present moment.</summary>
    int Ready()
    {
        mayWait = false;
        if (waiting > 0f)
        {
            var passed = waiting;
            waiting = 0f;
            Advance(passed);
        }
        if (layerCount == 0 && controller is not null && controller.Layers.Count > 0)
        {
            TakeLayers(controller.Layers);
            parameters.Take(controller.Parameters);
            PlayFirstStates();
        }
        return layerCount;
    }

    /// <summary>Characters change their controller all day long, so the same layers and one pose serve them all.</summary>
    void TakeLayers(IReadOnlyList<ControllerLayer> plans)
    {
        while (layers.Count < plans.Count)
            layers.Add(new AnimatorLayer());
        for (layerCount = 0; layerCount < plans.Count; layerCount++)
            layers[layerCount].Take(plans[layerCount]);
    }

    void PlayFirstStates()
    {
        waiting = 0f;
        for (var i = 0; i < layerCount; i++)
            layers[i].Play(layers[i].Plan.First, 0, controller!);
    }

    Pose CurrentPose()
    {
        if (pose is not null && !isPoseOver)
            return pose;
        isPoseOver = false;
        var layout = controller?.Layout ?? new PoseLayout([]);
        if (pose is null)
            return pose = new Pose(Owner, layout);
        pose.Rebind(layout);
        return pose;
    }

    internal void Attach(GraphOutput output)
    {
        outputs.Add(output);
        mayWait = false;
    }

    internal void Detach(GraphOutput output) => outputs.Remove(output);

    void IAnimationStep.Step()
    {
        waiting += Unscaled ? Clock.UnscaledDelta : Clock.Delta;
        var isPosed = (Clock.Frame + turn) % UnseenPace == 0 || (World.Current.Animations.UnseenLayers & 1 << Owner.Layer) == 0;
        if (mayWait && !isPosed)
            return;
        var seconds = waiting;
        waiting = 0f;
        Evaluate(seconds, isPosed);
        mayWait = outputs.Count == 0 && IsQuiet;
    }

    bool IsQuiet
    {
        get
        {
            for (var i = 0; i < layerCount; i++)
                if (!layers[i].IsQuiet)
                    return false;
            return true;
        }
    }

    protected override void OnEnable() => World.Current.Animations.Add(this, AnimationRank.Players);

    /// <summary>Switched off alone, it pauses; with its object, it begins anew the next time.</summary>
    protected override void OnDisable()
    {
        World.Current.Animations.Remove(this, AnimationRank.Players);
        if (Owner.Active || layerCount == 0)
            return;
        parameters.Reset();
        PlayFirstStates();
    }
}
