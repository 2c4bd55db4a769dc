/*
 * Moves a character in a straight line from where it stands when the clip begins. One clip goes by
 * an offset that is fixed in Begin; the other heads for a transform of the sequence's holder, read
 * afresh at each step, and takes on its rotation too. EventClip calls Begin, Move and End and
 * supplies the share.
 */
using Vorneth.Sequences;
using Vorneth.VisualScripting;

namespace Mewkin2.Sequences.Chara;

[Name("キャラ/指定位置に移動する(相対座標)"), ParentBehaviour(typeof(EventClipTrackBase))]
public sealed class MoveRelativePosClip : EventClip
{
    [Slot("GoalRelativePos"), Desc("移動量")] public Vector3 GoalRelativePos;
    [Slot("IsEnableCharaDirection"), Desc("キャラの向きに合わせる")] public bool IsEnableCharaDirection;

    /// <summary>
    /// The text has to stay the same as the slot's name above.
    /// </summary>
    ParameterBinding<Vector3> m_GoalRelativePos = "GoalRelativePos";
    ParameterBinding<bool> m_IsEnableCharaDirection = "IsEnableCharaDirection";
    Vector3 m_StartPos, m_GoalPos;

    protected override void Begin(CharaBase chara)
    {
        var way = m_GoalRelativePos.Resolve(this);
        // With the flag set, an offset of (0, 0, 2) means two units along the character's own z
        // axis as it is turned now; later turns don't bend the way.
        if (m_IsEnableCharaDirection.Resolve(this))
            way = Vector3.Transform(way, chara.CachedTransform.Rotation);
        m_StartPos = chara.CachedTransform.Position;
        m_GoalPos = m_StartPos + way;
    }

    protected override void Move(CharaBase chara, float share)
        => chara.CachedTransform.Position = Vector3.Lerp(m_StartPos, m_GoalPos, share);
    protected override void End(CharaBase chara) => chara.CachedTransform.Position = m_GoalPos;
}

/// <summary>The goal may move; it is followed.</summary>
[Name("デコ施設キャラ/指定位置に移動する(Transform)"), ParentBehaviour(typeof(EventClipTrackBase))]
public sealed class MoveToTransformClip : EventClip
{
    [Slot("Index"), Desc("Transformの番号")] public int Index;

    ParameterBinding<int> m_Index = "Index";
    Transform? m_GoalPos;
    Vector3 m_StartPos;
    Quaternion m_StartRotation;

    protected override void Begin(CharaBase chara)
    {
        (m_StartPos, m_StartRotation) = (chara.CachedTransform.Position, chara.CachedTransform.Rotation);
        // Without a holder the goal is null, and the character stays where it is.
        m_GoalPos = Holder?.GetTransform(m_Index.Resolve(this));
    }

    protected override void Move(CharaBase chara, float share)
    {
        if (m_GoalPos.IsAlive())
            (chara.CachedTransform.Position, chara.CachedTransform.Rotation) =
                (Vector3.Lerp(m_StartPos, m_GoalPos.Position, share), Quaternion.Slerp(m_StartRotation, m_GoalPos.Rotation, share));
    }

    /// <summary>
    /// Uses the goal's place at this moment. If the goal is gone, the character stays where the
    /// last step left it.
    /// </summary>
    protected override void End(CharaBase chara) => Move(chara, 1f);
}
