namespace Mewkin2;

/// <summary>Stays where it is and gets fuller while it works: a hive, in which bees come and go.</summary>
public sealed class GrowAnimal : AnimalBase
{
    /// <summary>It is half full, and then nearly.</summary>
    public sealed class StateWork_Grow : StateWork
    {
        GrowAnimal Animal => (GrowAnimal)Owner;

        public override void Start()
        {
            base.Start();
            Animal.ChangeLevel(1, isBusy: true);
        }

        public override void Update()
        {
            Animal.ChangeLevel(Owner.Creation is { ProductProgress: > 0.5f } ? 2 : 1, isBusy: true);
            base.Update();
        }
    }

    const int MaxLevel = 3;
    const float OrbitSpeed = 110f, HopTime = 0.15f;

    /// <summary>One for each level; at rest there is none.</summary>
    public SceneObject[] levels = [];

    /// <summary>There while it works.</summary>
    public SceneObject? growEffect;

    TweenSequence? emptying;
    int level;

    /// <summary>What was full hops off, one after the other.</summary>
    protected override void OnRest()
    {
        if (level < MaxLevel)
        {
            ChangeLevel(0, isBusy: false);
            return;
        }
        emptying = new TweenSequence().EndWith(this).OnComplete(() => ChangeLevel(0, isBusy: false));
        foreach (var jar in levels)
            emptying.Append(jar.Transform.ScaleTo(0.01f, HopTime).Ease(Ease.InBack));
    }

    protected override StateWork OnInitStateManager() => new StateWork_Grow();
    protected override void OnReady() => ChangeLevel(MaxLevel, isBusy: false);

    /// <summary>Each turns its own way about the middle.</summary>
    protected override void OnUpdate()
    {
        if (growEffect is not { Active: true })
            return;
        var turn = OrbitSpeed * Time.deltaTime;
        var ways = growEffect.Transform.Children;
        for (var i = 0; i < ways.Count; i++)
            ways[i].LocalEuler = new Vector3(0f, ways[i].LocalEuler.Y + (turn = -turn), 0f);
    }

    void ChangeLevel(int level, bool isBusy)
    {
        emptying?.Kill();
        (emptying, this.level) = (null, level);
        for (var i = 0; i < levels.Length; i++)
        {
            levels[i].SetActive(i < level);
            levels[i].Transform.LocalScale = Vector3.One;
        }
        growEffect.SetActiveCheck(isBusy);
    }
}
