using Engine.Physics;

namespace Mewkin2;

// What can be touched.
public abstract partial class ObjectBase
{
    readonly List<Collider> colliderInFacilityList = [];
    List<Collider> colliderList = [];
    bool isTouchable = true;

    public Collider[] Colliders { get; private set; } = [];

    /// <summary>Those of things within the object that are tapped on their own.</summary>
    public Collider[] CollidersInFacility { get; private set; } = [];

    protected virtual void OnSetEnableCollider(bool val) { }

    void FindColliders()
    {
        colliderList = Model.Owner.FindAll<Collider>(inactive: true);
        colliderInFacilityList.Clear();
        if (Model != CachedTransform)
        {
            for (var i = colliderList.Count - 1; i >= 0; i--)
                if (colliderList[i].Get<FacilityObject>() is not null)
                {
                    colliderInFacilityList.Add(colliderList[i]);
                    colliderList.RemoveAt(i);
                }
            foreach (var component in Owner.Components)
                if (component is Collider own)
                    colliderList.Add(own);
        }
        foreach (var root in OptionalModels ?? [])
            root.Owner.FindAll(colliderList, inactive: true);
        foreach (var zone in mewkinWaitPointCollidersDesignate.Concat(mewkinWaitPointColliders))
        {
            zone.Owner.SetLayerRecursively(LayerDefine.WaitPointZone);
            colliderList.Remove(zone);
        }
        boundsTargetColliderList = [.. colliderList];
    }

    /// <summary>While things are rearranged, fingers reach what lies behind it.</summary>
    bool IsPassedBy => this is IWasteland ? EditModeType != MultipleEditModeUtility.EditModeType.None
        : FieldManager.GetInstance()?.IsFloorMode == true && this is not IGridObject { IsFloor: true };

    public void SetEnableCollider(bool val)
    {
        isTouchable = val;
        UpdateReach();
    }

    /// <summary>The player rearranges other things than before.</summary>
    protected void UpdateReach()
    {
        var isReached = isTouchable && !IsPassedBy;
        foreach (var collider in Colliders)
            collider.SetEnableCheck(isReached);
        OnSetEnableCollider(isReached);
    }

    public void SetEnableColliderInFacility(bool val)
    {
        foreach (var collider in CollidersInFacility)
            collider.SetEnableCheck(val);
    }

    public void DestroyAllColliders()
    {
        Utility.DestroyObjects(Colliders);
        colliderList.Clear();
        Colliders = [];
    }

    /// <summary>Where it is drawn and can be touched. The zones in which Mewkins wait keep their own layer.</summary>
    public void SetLayer(int layer)
    {
        Owner.SetLayerRecursively(layer);
        foreach (var zone in mewkinWaitPointCollidersDesignate)
            zone.Owner.SetLayerRecursively(LayerDefine.WaitPointZone);
    }
}
