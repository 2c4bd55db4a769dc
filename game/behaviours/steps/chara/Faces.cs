/*
 * Fixes a character's eyes and mouth, gives them back to its motion, and hides a Mewkin. The start
 * and end of a fixed face share no state but the model's motion update switch, so a face stays
 * fixed until something turns that switch on again.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.Chara;

[UniversalAction(PathPrefix.Chara + "表情/表情の指定"), Desc("モーションに関わらず表情を固定します。")]
public sealed class FaceOverrideStart : CharaActionParam
{
    [Slot("EyeId"), Desc("目")] public EyeFacialExpression EyeId;
    [Slot("MouthId"), Desc("口")] public MouthFacialExpression MouthId;

    public override IUniversalAction Derive() => new FaceOverrideStartImpl();
}

public sealed class FaceOverrideStartImpl : InstantCharaAction<FaceOverrideStart>
{
    ParameterBinding<EyeFacialExpression> m_EyeId = "EyeId";
    ParameterBinding<MouthFacialExpression> m_MouthId = "MouthId";

    protected override void Act(CharaBase self)
    {
        self.Model.SetEye(m_EyeId.Resolve(this));
        self.Model.SetMouth(m_MouthId.Resolve(this));
        // Without this the motion would go on setting the face and replace the eye and mouth given
        // above.
        self.Model.SetEnableMotionUpdate(false);
    }
}

[UniversalAction(PathPrefix.Chara + "表情/表情の指定を終了"), Desc("表情をモーションに任せます。")]
public sealed class FaceOverrideEnd : CharaActionParam
{
    public override IUniversalAction Derive() => new FaceOverrideEndImpl();
}

public sealed class FaceOverrideEndImpl : InstantCharaAction<FaceOverrideEnd>
{
    /// <summary>
    /// Sets no eye or mouth itself; what the face shows next is up to the motion.
    /// </summary>
    protected override void Act(CharaBase self) => self.Model.SetEnableMotionUpdate(true);
}

[UniversalAction(PathPrefix.Chara + "表示/隠す"), Desc("キャラを隠します。")]
public sealed class Hide : CharaActionParam
{
    [Slot("IsImmediate"), Desc("フェードせずに隠す")] public bool IsImmediate = true;

    public override IUniversalAction Derive() => new HideImpl();
}

public sealed class HideImpl : InstantMewkinAction<Hide>
{
    ParameterBinding<bool> m_IsImmediate = "IsImmediate";

    protected override void Act(MewkinBase mewkin) => mewkin.Hide(m_IsImmediate.Resolve(this));
}
