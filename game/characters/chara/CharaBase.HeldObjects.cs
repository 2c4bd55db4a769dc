namespace Mewkin2;

public abstract partial class CharaBase
{
    const int HoldObjectJointCount = 3;

    readonly List<HoldObject> holdingObjectList = new(HoldObjectJointCount);
    readonly UIntKeyDictionary<HoldObject> holdingObjectDic = new(HoldObjectJointCount);

    public bool IsHoldObjectVisible { get; set; } = true;

    public HoldObject? FindHoldingObject(JointType joint) => holdingObjectDic[(uint)joint];

    public Transform? FindJoint(JointType joint) => joint switch
    {
        JointType.RightGrip => Model.RightGrip,
        JointType.LeftGrip => Model.LeftGrip,
        JointType.MoveJoint => Model.MoveJoint,
        _ => null,
    };

    /// <summary>Whoever held it lets go, and so does the joint of what it held.</summary>
    public HoldObject? HoldObject(HoldObject? obj, JointType joint)
    {
        if (!obj.IsAlive())
            return null;
        obj.Holder.OrNull()?.ReleaseHoldObject(obj.JointType);
        HoldObjectImpl(obj, joint);
        return obj;
    }

    /// <summary>Holds a copy; the object stays where it is.</summary>
    public HoldObject DuplicatedHoldObject(HoldObject obj, JointType joint)
    {
        var copy = obj.Duplicate();
        HoldObjectImpl(copy, joint);
        return copy;
    }

    void HoldObjectImpl(HoldObject obj, JointType joint)
    {
        ReleaseHoldObject(joint);
        obj.Hold(this, joint, FindJoint(joint));
        holdingObjectDic.Add((uint)joint, obj);
        holdingObjectList.Add(obj);
        ApplyVanish();
    }

    /// <summary>It stays where it is, and is nobody's.</summary>
    public void ReleaseHoldObject(JointType joint)
    {
        if (FindHoldingObject(joint) is { } obj)
            ReleaseHoldObjectImpl(obj);
    }

    void ReleaseHoldObjectImpl(HoldObject obj)
    {
        // A copy is gone by now; it leaves its joint all the same.
        holdingObjectDic.Remove((uint)obj.JointType);
        holdingObjectList.Remove(obj);
        if (!obj.IsAlive())
            return;
        if (obj.Holder == this)
            obj.Release();
        obj.SetEnableRenderers(true);
        // It is seen as much as what it belongs to, no longer as much as whoever held it.
        obj.ApplyVanish(1f);
        obj.Owner.FindInParents<ObjectBase>(inactive: true)?.ApplyVanish();
    }

    void ReleaseAllHoldObject()
    {
        while (holdingObjectList is [.., var last])
            ReleaseHoldObjectImpl(last);
    }

    /// <summary>Back to where it belongs in the scene, from where it is now. It still counts as held.</summary>
    public void PutHoldingObject(JointType joint) => FindHoldingObject(joint).OrNull()?.Put();

    public void PutGroundHoldingObject(JointType joint) => FindHoldingObject(joint).OrNull()?.Transform.SetParent(CachedTransform.Parent);

    public void ResetTransformHoldingObject(JointType joint) => FindHoldingObject(joint).OrNull()?.ResetTransform();

    public void RestoreHoldingObject(JointType joint)
    {
        if (FindHoldingObject(joint) is { } obj)
            Restore(obj);
    }

    void Restore(HoldObject obj)
    {
        obj.OrNull()?.Restore();
        ReleaseHoldObjectImpl(obj);
    }

    /// <param name="byPause">Some objects stay in the hand through a pause.</param>
    public void RestoreAllHoldingObject(bool byPause)
    {
        for (var i = 0; i < holdingObjectList.Count;)
            if (byPause && holdingObjectList[i].IgnorePauseRestore)
                i++;
            else
                Restore(holdingObjectList[i]);
    }

    public void SetVisibleAllHoldObject(bool isVisible)
    {
        if (isVisible == IsHoldObjectVisible)
            return;
        foreach (var obj in holdingObjectList)
            obj.SetEnableRenderers(isVisible);
        IsHoldObjectVisible = isVisible;
    }
}
