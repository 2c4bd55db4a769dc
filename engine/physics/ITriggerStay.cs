namespace Engine.Physics;

/// <summary>A component beside a trigger, told in every fixed step of each collider that is inside it.</summary>
public interface ITriggerStay
{
    void OnTriggerStay(Collider other);
}
