namespace Mewkin2;

/// <summary>Turns a part of a model steadily, or lets it swing by so many degrees: sails, wheels, a seat on its ropes.</summary>
public sealed class Breeze : Component
{
    public Vector3 axis = Vector3.UnitY;

    /// <summary>Degrees a second; of the swing's own circle where it swings.</summary>
    public float speed;

    public float swing;

    protected override void OnUpdate()
    {
        var angle = (float)(speed * Time.time % 360);
        Transform.LocalEuler = axis * (swing > 0f ? swing * MathF.Sin(angle * Angles.ToRadians) : angle);
    }
}
