namespace Engine.Animation;

/// <summary>For components that must know when an animation has changed their values.</summary>
public interface IAnimationListener
{
    void OnDidApplyAnimationProperties();
}
