namespace Mewkin2;

/// <summary>A crop as it is seen, one model for each stage of its life. A model stays for the next planting of its kind.</summary>
public sealed class Plant(Transform locator)
{
    const float PopDuration = 0.45f, PullDuration = 0.4f;

    readonly List<Transform> patterns = [];
    SceneObject? model;
    int shown = -1;

    public int TemplateId { get; private set; } = -1;

    public void Create(int templateId, Template template)
    {
        if (TemplateId != templateId || !model.IsAlive())
        {
            model.OrNull()?.Destroy();
            model = template.Instantiate(locator);
            patterns.Clear();
            patterns.AddRange(model.Transform.Children[0].Children);
            TemplateId = templateId;
        }
        Hide();
    }

    /// <summary>It has grown with a little leap.</summary>
    public void ShowStage(int stage, bool isSudden)
    {
        if (stage == shown)
            return;
        shown = stage;
        for (var i = 0; i < patterns.Count; i++)
            patterns[i].Owner.SetActive(i == stage);
        if (stage < 0 || stage >= patterns.Count)
            return;
        var now = patterns[stage];
        (now.LocalPosition, now.LocalScale) = (Vector3.Zero, Vector3.One);
        if (!isSudden)
            PlayGrowthAnimation(now);
    }

    static void PlayGrowthAnimation(Transform grown)
    {
        grown.LocalScale = new Vector3(1.15f, 0.3f, 1.15f);
        grown.ScaleTo(Vector3.One, PopDuration).Ease(Ease.OutBack).EndWith(grown);
    }

    public void Hide() => ShowStage(-1, isSudden: true);

    /// <summary>Out of the ground and into the basket.</summary>
    public async Task PlayEndAnimation(CancellationToken token)
    {
        if (shown < 0 || shown >= patterns.Count)
            return;
        var ripe = patterns[shown];
        await Tweens.FromTo(0f, 1f, PullDuration, share =>
        {
            ripe.LocalPosition = new Vector3(0f, MathF.Sin(share * MathF.PI * 0.6f) * 0.7f, 0f);
            ripe.LocalScale = new Vector3(Math.Min(1f, 2.4f * (1f - share)));
        }).Ease(Ease.OutQuad).EndWith(token);
        Hide();
    }
}
