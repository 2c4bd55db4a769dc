using Engine.Animation;
using Engine.Rendering;

namespace Mewkin2;

/// <summary>One fixed Mewkin in a layout, in clothes that the layout says. It needs nothing of the field.</summary>
public sealed class UIMewkinModel : Component
{
    const int DefaultEyeId = 1, DefaultMouthId = 1;

    public CharaModelControl modelControl = null!;
    public Animator simpleAnimation = null!;
    public int skinId = 100, headModelId, bodyModelId, eyeModelId, mouthModelId, faceAccessoryId;

    Routine? stopAnimationRoutine;

    public Transform CachedTransform => Transform;

    /// <summary>It wears everything.</summary>
    public bool IsSetup { get; private set; }

    protected override void OnCreate() => modelControl.StartUIMode();

    protected override void OnStart() => SetUp().Forget();

    public async Task SetUp()
    {
        var loader = ServiceLocator<IContentLoader>.Instance;
        var records = ServerDataManager.I;
        modelControl.ChangeSkinMaterial(await loader.LoadAsync<Material>(records.CharaSkin.Get(skinId)!.GetMaterialPath()));
        modelControl.ChangeHead(await Part(headModelId));
        modelControl.ChangeBody(await Part(bodyModelId));
        if (eyeModelId > DefaultEyeId)
            modelControl.ChangeEye(await loader.LoadAsync<Material>(CharaManager.GetEyePath(eyeModelId)));
        if (mouthModelId > DefaultMouthId)
            modelControl.ChangeMouth(await loader.LoadAsync<Material>(CharaManager.GetMouthPath(mouthModelId)));
        if (faceAccessoryId > 0)
            modelControl.ChangeFaceAccessory(await Part(faceAccessoryId));
        IsSetup = true;

        IFuture<Template> Part(int id) => loader.LoadAsync<Template>(records.CharaModel.Get(id)!.GetTemplatePath());
    }

    public void PlayAnimation(string stateName, float speed)
    {
        stopAnimationRoutine?.Stop();
        simpleAnimation.Speed = speed;
        simpleAnimation.Play(Animator.Hash(stateName), 0, 0f);
    }

    /// <summary>Freezes it at this point of the next round.</summary>
    public void StopAnimationAtTime(float stopNormalizeTime)
    {
        stopAnimationRoutine?.Stop();
        stopAnimationRoutine = StartRoutine(StopAnimationAtTimeImpl(stopNormalizeTime));
    }

    System.Collections.IEnumerator StopAnimationAtTimeImpl(float at)
    {
        var state = simpleAnimation.State(0);
        var target = at + MathF.Truncate(state.NormalizedTime) + 1f;
        while (simpleAnimation.State(0).NormalizedTime < target)
            yield return null;
        simpleAnimation.Play(state.Hash, 0, target);
        simpleAnimation.Speed = 0f;
    }
}
