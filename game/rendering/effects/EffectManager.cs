namespace Mewkin2;

/// <summary>
/// Plays effects by their numbers. Each is loaded once and keeps its copies
/// ready; what is played once comes back by itself.
/// </summary>
public sealed class EffectManager : Singleton<EffectManager>, IFieldEffects
{
    const string AssetBundlePathFormat = "effect/ef_{0:D8}";
    const string ResidentEffectSetPath = "effect/set/residenteffect";

    /// <summary>So many Mewkins often show the same feeling at once.</summary>
    const int ReadyCopies = 8;

    readonly List<ParticleEffect> found = new(8);
    readonly AskedLoads asked = new("effect");
    SceneObjectPool<int, ParticleEffect> m_Pool = null!;

    /// <summary>Where effects wait that nobody plays.</summary>
    public Transform CachedTransform => Transform;

    /// <summary>Lies in the canvas of the island; effects above things on the field go there.</summary>
    [NotSaved] public Transform? WorldUIEffectRoot;

    public static string CreateAssetPath(int id)
        => string.Format(System.Globalization.CultureInfo.InvariantCulture, AssetBundlePathFormat, id);

    protected override void Init()
    {
        m_Pool = new SceneObjectPool<int, ParticleEffect>(Transform);
        ServiceLocator<IFieldEffects>.Provide(this);
    }

    /// <summary>Loads what every feature uses, and makes copies of it while nobody looks.</summary>
    public async Task Prepare(CancellationToken cancellationToken = default)
    {
        var resident = await ServiceLocator<IContentLoader>.Instance.LoadAsync<EffectSet>(ResidentEffectSetPath);
        cancellationToken.ThrowIfCancellationRequested();
        foreach (var id in resident.GetAll())
        {
            await Preload(id, cancellationToken);
            m_Pool.KeepReady(id, ReadyCopies);
        }
        asked.Watch();
    }

    /// <summary>An effect must be loaded before it can be played.</summary>
    public async Task Preload(int id, CancellationToken cancellationToken = default)
    {
        if (m_Pool.Contains(id))
            return;
        asked.Add(id);
        var template = await ServiceLocator<IContentLoader>.Instance.LoadAsync<Template>(CreateAssetPath(id));
        cancellationToken.ThrowIfCancellationRequested();
        if (!IsGone)
            AddPool(id, template.Root);
    }

    public async void Preload(int id, Action? onComplete, Action<Exception>? onError = null)
    {
        try
        {
            await Preload(id);
        }
        catch (Exception error)
        {
            if (onError is null)
                Faults.Report(error, this, CreateAssetPath(id));
            onError?.Invoke(error);
            return;
        }
        onComplete?.Invoke();
    }

    /// <summary>Asked by whoever wants to play it.</summary>
    public bool IsLoaded(int id)
    {
        if (m_Pool.Contains(id))
            return true;
        asked.Miss(id);
        return false;
    }

    public void AddPool(int id, SceneObject template) => m_Pool.Add(id, template);

    /// <summary>For whoever gives it back with <see cref="Return"/>. Null when the effect isn't loaded.</summary>
    public ParticleEffect? Rent(int id) => IsLoaded(id) ? m_Pool.Rent(id) : null;

    public bool Return(ParticleEffect effect, bool showError = true) => m_Pool.Return(effect, showError);

    /// <summary>Those that still play below something that is to be used again.</summary>
    public void TakeBackAll(SceneObject from)
    {
        from.FindAll(found, inactive: true);
        foreach (var effect in found)
        {
            if (!m_Pool.IsRented(effect.Id))
                continue;
            effect.Stop();
            if (m_Pool.IsRented(effect.Id))
                TakeBack(effect);
        }
        found.Clear();
    }

    /// <inheritdoc cref="SceneObjectPool{TKey, TValue}.Forget"/>
    public void Forget(ParticleEffect effect) => m_Pool.Forget(effect);

    public ParticleEffect PlayOneShot(int id, Vector3 position)
    {
        var effect = RentLoaded(id);
        effect.Transform.Position = position;
        effect.PlayOnce();
        return effect;
    }

    public ParticleEffect PlayOneShot(int id, Transform parent)
    {
        var effect = RentLoaded(id);
        PutUnder(effect, parent);
        effect.PlayOnce();
        return effect;
    }

    public ParticleEffect PlayOneShotForUI(int id, Transform parent, Vector3 position, bool isWorld, Action? onComplete = null)
    {
        var effect = RentLoaded(id);
        PutUnder(effect, parent);
        if (isWorld)
            effect.Transform.Position = position;
        else
            effect.Transform.LocalPosition = position;
        Play(effect, onComplete);
        return effect;
    }

    /// <summary>Over something on the field, wherever the camera shows it.</summary>
    public ParticleEffect PlayOneShotForWorldSpaceUI(int id, Transform target, Vector2 screenOffset, Action? onComplete = null)
    {
        var effect = RentLoaded(id);
        PutUnder(effect, WorldUIEffectRoot.OrNull() ?? Transform);
        effect.Owner.Add<WorldSpaceUIEffect>().SetUp(target, screenOffset, destroyWithOnDisable: true);
        Play(effect, onComplete);
        return effect;
    }

    /// <summary>The caller keeps the effect in its slot and ends it with <see cref="ReturnEffect"/>.</summary>
    public static void StartEffect(ref ParticleEffect? slot, int id, Transform parent)
    {
        var effect = slot = I.RentLoaded(id);
        PutUnder(effect, parent);
        effect.Play();
    }

    public static void ReturnEffect(ParticleEffect effect)
    {
        if (IsValid && effect.IsAlive())
            I.TakeBack(effect);
    }

    // On the field an effect that isn't there yet is simply not seen.
    void IFieldEffects.PlayOneShot(int effectId, Vector3 position)
    {
        if (IsLoaded(effectId))
            PlayOneShot(effectId, position);
    }

    void IFieldEffects.PlayOneShot(int effectId, Transform on)
    {
        if (IsLoaded(effectId))
            PlayOneShot(effectId, on);
    }

    ParticleEffect RentLoaded(int id) => Rent(id) ?? throw new InvalidOperationException($"effect {id} is played before it is loaded");

    static void PutUnder(ParticleEffect effect, Transform parent)
    {
        effect.Transform.SetParent(parent);
        (effect.Transform.LocalPosition, effect.Transform.LocalScale) = (Vector3.Zero, Vector3.One);
    }

    void Play(ParticleEffect effect, Action? onComplete) => effect.Play(() =>
    {
        TakeBack(effect);
        onComplete?.Invoke();
    });

    void TakeBack(ParticleEffect effect)
    {
        effect.Transform.SetParent(Transform);
        effect.Owner.SetActive(false);
        Return(effect);
    }
}
