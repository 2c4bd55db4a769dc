namespace Mewkin2;

/// <summary>Props that Mewkins take up by name.</summary>
public sealed class HoldObjectGroup : Component, IPoolBehaviour
{
    [Serializable]
    public sealed class HoldObjectData
    {
        public string Key = "";
        public HoldObject HoldObject = null!;
        public CharaBase.JointType JointType;

        /// <summary>Takes it out of the hand that the entry names.</summary>
        public void Restore() => HoldObject.OrNull()?.Holder.OrNull()?.RestoreHoldingObject(JointType);
    }

    [Saved] string label = "";
    [Saved] HoldObjectData[] holdObjects = [];

    public string Label { get => label; set => label = value; }
    public HoldObjectData[] HoldObjects { get => holdObjects; set => holdObjects = value; }

    int IPoolBehaviour.Id => Owner.Id;

    void IPoolBehaviour.OnCreate() => Init();

    void IPoolBehaviour.OnRent() { }

    /// <summary>Whoever takes them next finds them as they were made.</summary>
    void IPoolBehaviour.OnReturned()
    {
        foreach (var data in holdObjects)
            data.HoldObject.StartOver();
    }

    public void Init() => InitHoldingObject();

    public void InitHoldingObject()
    {
        foreach (var data in holdObjects)
            data.HoldObject.Init(false);
    }

    /// <summary>Takes each out of whichever hand holds it.</summary>
    public void RestoreHoldObjectAll()
    {
        foreach (var data in holdObjects)
            if (data.HoldObject is { } held && held.Holder.IsAlive())
                held.Holder.RestoreHoldingObject(held.JointType);
    }

    public HoldObject? GetHoldObject(string key)
    {
        foreach (var data in holdObjects)
            if (data.Key == key)
                return data.HoldObject;
        return null;
    }
}
