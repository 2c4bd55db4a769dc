/*
 * Puts a particle effect on a Mewkin under a blackboard key and takes it off again by that same
 * key. The two param classes hold what is set in the script, and Derive gives each the action that
 * does the work. Playing clears the key, gets an effect by number or by copying a template, places
 * it, and stores it under the key last. The action is then over while the effect stays, so a later
 * play or stop must use the same key to reach it.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.Chara;

[UniversalAction(PathPrefix.Effect + "キャラにエフェクトを付ける"), Desc("キャラにエフェクトを付けて再生します。必ず停止を呼んで下さい。")]
public sealed class PlayEffect : CharaActionParam
{
    public enum TargetType
    {
        EmotionId = 0,
        EffectId = 1,
        ParticleEffect = 2,
    }

    public enum RootType
    {
        Root = 0,
        HeadJoint = 1,
    }

    [Slot("EffectKey"), Desc("エフェクトのキー"), BlackboardKey] public string EffectKey = "";
    /// <summary>
    /// Decides which one of effectId, emotionID and ParticleEffect is read; the other two are
    /// ignored.
    /// </summary>
    [Slot("Type"), Desc("指定方法")] public TargetType type;
    [Slot("EffectId"), Desc("エフェクトID")] public int effectId;
    [Slot("EmotionId"), Desc("感情")] public EmotionID emotionID;
    [Slot("ParticleEffect"), Desc("エフェクトのテンプレート")] public ParticleEffect? ParticleEffect;
    [Slot("RootType"), Desc("付ける場所")] public RootType rootType;
    [Slot("Offset"), Desc("位置のずれ"), Advanced] public Vector3 offset;
    [Slot("Scale"), Desc("大きさ"), Advanced] public Vector3 scale = Vector3.One;
    [Slot("Facility"), Desc("一緒に消える施設"), Advanced] public ObjectBase? facility;

    public override IUniversalAction Derive() => new PlayEffectImpl();
}

/// <summary>The effect lies in the Mewkin's blackboard until it is stopped, and is seen only while the Mewkin is.</summary>
public sealed class PlayEffectImpl : InstantMewkinAction<PlayEffect>
{
    /// <summary>
    /// The string must equal the name in the param's Slot attribute, which may differ from the
    /// field's name: "Type" stands for the field type.
    /// </summary>
    ParameterBinding<PlayEffect.TargetType> m_Type = "Type";
    ParameterBinding<int> m_EffectId = "EffectId";
    ParameterBinding<EmotionID> m_EmotionId = "EmotionId";
    ParameterBinding<ParticleEffect> m_ParticleEffect = "ParticleEffect";
    ParameterBinding<PlayEffect.RootType> m_RootType = "RootType";
    ParameterBinding<Vector3> m_Offset = "Offset";
    ParameterBinding<Vector3> m_Scale = "Scale";
    ParameterBinding<ObjectBase> m_Facility = "Facility";

    protected override void Act(MewkinBase mewkin)
    {
        // An effect without a key could not be found again to stop it, so none is made.
        if (string.IsNullOrEmpty(Param.EffectKey))
            return;
        // A second play starts over with a fresh one.
        var blackboard = AttachedEffects.Clear(mewkin, Param.EffectKey, Blackboard);
        // The old effect has been cleared by now, so when nothing can be made the Mewkin is left
        // without either.
        if (Make(mewkin) is not { } effect)
            return;
        var place = effect.Transform;
        place.SetParent(
            m_RootType.Resolve(this) == PlayEffect.RootType.HeadJoint ? mewkin.Model.HeadJoint : mewkin.CachedTransform,
            keepWorld: false);
        (place.LocalPosition, place.LocalRotation, place.LocalScale) = (m_Offset.Resolve(this), Quaternion.Identity, m_Scale.Resolve(this));
        // An effect that already has a RendererVanisher gets the new link on that one instead of a
        // second component.
        if (m_Facility.Resolve(this) is { } facility)
            (effect.Get<RendererVanisher>() ?? effect.Owner.Add<RendererVanisher>()).LinkedObjectBase = facility;
        effect.Owner.SetActive(mewkin.IsShow);
        if (mewkin.IsShow)
            effect.Play();
        AttachedEffects.FollowVisibility(mewkin, effect);
        blackboard.Set(Param.EffectKey, effect);
    }

    /// <summary>
    /// An emotion is only a named effect number: Happy rents number 10, just as EffectId with 10
    /// does. A type outside the enum gives null, and Act ends there.
    /// </summary>
    ParticleEffect? Make(MewkinBase mewkin) => m_Type.Resolve(this) switch
    {
        PlayEffect.TargetType.EmotionId => AttachedEffects.Rent((int)m_EmotionId.Resolve(this)),
        PlayEffect.TargetType.EffectId => AttachedEffects.Rent(m_EffectId.Resolve(this)),
        PlayEffect.TargetType.ParticleEffect => Copy(mewkin),
        _ => null,
    };

    ParticleEffect? Copy(MewkinBase mewkin)
    {
        // The pattern fails for a missing template as well as for one that is gone.
        if (m_ParticleEffect.Resolve(this) is not { IsGone: false } template)
            return null;
        var copy = Utility.Instantiate(template, mewkin.CachedTransform);
        // During a random action the copy is also entered in that action's data; otherwise only
        // the key leads to it.
        mewkin.CurrentRandomActionData?.AddParticleEffect(copy);
        return copy;
    }
}

[UniversalAction(PathPrefix.Effect + "キャラのエフェクトを止める"), Desc("指定キーのエフェクトを止めて外します。")]
public sealed class StopEffect : CharaActionParam
{
    [Slot("EffectKey"), Desc("エフェクトのキー"), BlackboardKey] public string EffectKey = "";

    public override IUniversalAction Derive() => new StopEffectImpl();
}

public sealed class StopEffectImpl : InstantMewkinAction<StopEffect>
{
    protected override void Act(MewkinBase mewkin)
    {
        if (!string.IsNullOrEmpty(Param.EffectKey))
            AttachedEffects.Clear(mewkin, Param.EffectKey, Blackboard);
    }
}
