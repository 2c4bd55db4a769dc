namespace Mewkin2;

/// <summary>Marks a template's blob shadow, which goes as soon as it would show: characters cast real ones.</summary>
public sealed class CharaShadowControl : Component
{
    protected override void OnEnable() => Owner.Destroy();
}
