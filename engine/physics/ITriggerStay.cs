namespace Engine.Physics;

/// <summary>A component beside a trigger, told in every fixed step, while it is on, of each collider that is inside it.</summary>
public interface ITriggerStay
{
    void OnTriggerStay(Collider other);
}
