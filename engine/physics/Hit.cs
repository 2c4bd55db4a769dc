using System.Numerics;

namespace Engine.Physics;

/// <summary>What a cast met: where, with the surface's direction, and after how much of the way.</summary>
public readonly record struct Hit(Collider Collider, Vector3 Point, Vector3 Normal, float Distance);

/// <summary>Where a body is met; the collider adds itself.</summary>
readonly record struct Contact(float Distance, Vector3 Point, Vector3 Normal);
