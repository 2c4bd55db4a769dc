using Engine.Rendering;
using Mewkin2.Net;
using Vorneth.Sequences;

namespace Mewkin2;

/// <summary>A house that the player never had before comes as a parcel. They choose its place, and there it opens.</summary>
public sealed class FacilityBuildDirection : Component
{
    static readonly Vector2 CompleteEffectScreenOffset = new(0, 80);

    /// <summary>How it opens.</summary>
    public Sequence? sequence;

    /// <summary>Seconds until the house comes out.</summary>
    public float buildDirectionShowDuration = 4.5f;

    /// <summary>Seconds from then on until nothing is left of the parcel.</summary>
    public float vanishDuration = 0.3f;

    /// <summary>Show what is in it.</summary>
    public SpriteRenderer[] iconRenderers = [];

    readonly List<Renderer> covered = [];
    FacilityControl? facility;
    bool isOpen;

    /// <summary>From now on the parcel is seen in place of the house, and takes its tints.</summary>
    public void SetUp(FacilityControl facility)
    {
        this.facility = facility;
        Cover();
        facility.AddRenderers(Owner);
        facility.Data?.Facility.LoadIconOrNone(cache: true).HandTo(ShowIcon);
    }

    void ShowIcon(Sprite? icon)
    {
        if (this.IsAlive())
            foreach (var label in iconRenderers)
                label.Sprite = icon;
    }

    // Whatever else shows the house, or adds to it, comes too early.
    protected override void OnLateUpdate() => Cover();

    void Cover()
    {
        if (isOpen || facility is not { IsGone: false } house)
            return;
        Cover(house.Renderers);
        Cover(house.ParticleSystemRenderers);
    }

    void Cover(Renderer[] renderers)
    {
        foreach (var renderer in renderers)
            if (renderer.IsAlive() && renderer.Enabled && !renderer.Transform.IsChildOf(Transform))
            {
                renderer.Enabled = false;
                covered.Add(renderer);
            }
    }

    void Uncover()
    {
        isOpen = true;
        foreach (var renderer in covered)
            renderer.OrNull()?.Enabled = true;
        covered.Clear();
    }

    /// <summary>The house comes out, and nothing stays of the parcel.</summary>
    public async Task StartDirection(CancellationToken token)
    {
        var house = facility!;
        try
        {
            UIEffects.Preload(EffectId.FacilityComplete);
            var director = Get<Director>();
            if (sequence is not null && director is not null)
            {
                director.BindingResolver.Set("", Get<BindingHolder>());
                director.Prepare(sequence);
                director.Play(sequence);
            }
            await Wait.Seconds(buildDirectionShowDuration, token);
            Uncover();
            house.PlayBuildDirection();
            if (EffectManager.I.IsLoaded(EffectId.FacilityComplete))
                EffectManager.I.PlayOneShotForWorldSpaceUI(EffectId.FacilityComplete, house.CachedTransform, CompleteEffectScreenOffset);
            await Wait.Seconds(vanishDuration, token);
        }
        finally
        {
            if (!house.IsGone)
            {
                Uncover();
                house.RemoveRenderers(Owner);
            }
            if (this.IsAlive())
                Owner.Destroy();
        }
    }
}
