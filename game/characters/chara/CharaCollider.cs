namespace Mewkin2;

/// <summary>Tells whose collider a cast has met.</summary>
public sealed class CharaCollider : Component
{
    public CharaBase? Chara { get; set; }

    public Transform? CachedTransform => Chara.OrNull()?.CachedTransform;
}
