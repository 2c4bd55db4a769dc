/*
 * Turns a character towards a heading that is chosen when the clip begins. TurnClip asks its
 * subclass for a direction in FindForward, flattens it and the starting one, and turns between the
 * two by the share that EventClip passes on. End then gives MoveControl a point to face.
 */
using Vorneth.Sequences;
using Vorneth.VisualScripting;

namespace Mewkin2.Sequences.Chara;

/// <summary>Turns the character on the ground.</summary>
public abstract class TurnClip : EventClip
{
    Vector3 m_StartForward, m_EndForward;

    /// <summary>None for nowhere.</summary>
    protected abstract Vector3? FindForward(CharaBase chara, Vector3 startForward);

    protected sealed override void Begin(CharaBase chara)
    {
        m_StartForward = FlatTurn.Flat(chara.CachedTransform.Forward);
        // Null becomes the starting heading, so start and end are the same.
        m_EndForward = FlatTurn.Flat(FindForward(chara, m_StartForward) ?? m_StartForward);
    }

    protected sealed override void Move(CharaBase chara, float share)
        => FlatTurn.Turn(chara.CachedTransform, m_StartForward, m_EndForward, share);
    /// <summary>
    /// MoveControl wants a point, not a direction: from (5, 0, 3) with the heading (1, 0, 0) it is
    /// (6, 0, 3).
    /// </summary>
    protected override void End(CharaBase chara) => chara.MoveControl.RotationToPosition(chara.CachedTransform.Position + m_EndForward);
}

[Name("キャラ/カメラの方を向く"), ParentBehaviour(typeof(EventClipTrackBase))]
public sealed class LookAtCameraClip : TurnClip
{
    /// <summary>
    /// Read once in Begin, so a camera that moves during the clip isn't followed.
    /// </summary>
    protected override Vector3? FindForward(CharaBase chara, Vector3 startForward)
        => CameraManager.IsValid ? CameraManager.I.Control.CachedTransform.Position - chara.CachedTransform.Position : null;
}

[Name("デコ施設キャラ/Transformの方を向く"), ParentBehaviour(typeof(EventClipTrackBase))]
public sealed class LookAtTransformClip : TurnClip
{
    [Slot("Index"), Desc("Transformの番号")] public int Index;

    ParameterBinding<int> m_Index = "Index";
    Transform? goal;

    protected override Vector3? FindForward(CharaBase chara, Vector3 startForward)
    {
        // Kept in the field because End needs it again. Without a goal the subtraction below gives
        // null, and the heading stays.
        goal = Holder?.GetTransform(m_Index.Resolve(this));
        return goal?.Position - chara.CachedTransform.Position;
    }

    /// <summary>It may have moved meanwhile.</summary>
    protected override void End(CharaBase chara)
    {
        if (goal.IsAlive())
            chara.MoveControl.RotationToPosition(goal.Position);
    }
}

[Name("キャラ/指定の角度回転する"), ParentBehaviour(typeof(EventClipTrackBase))]
public sealed class RotateDegreeClip : TurnClip
{
    [Slot("Degree"), Desc("角度")] public float Degree;

    ParameterBinding<float> m_Degree = "Degree";

    /// <summary>
    /// Turns the starting heading about the y axis. Only the resulting heading is kept, not the
    /// number of degrees: 270 ends the same way as -90.
    /// </summary>
    protected override Vector3? FindForward(CharaBase chara, Vector3 startForward)
        => Vector3.Transform(startForward, Angles.FromEuler(0, m_Degree.Resolve(this), 0));
}
