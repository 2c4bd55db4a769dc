using Engine.Animation;
using Vorneth.VisualScripting;

namespace Mewkin2;

/// <summary>The small animated world of a placed object: its doors and machines, and the places for those who use it.</summary>
public interface IPlayableHolder
{
    SceneObject sceneObject { get; }

    /// <summary>What the object's own script and those of its visitors tell each other.</summary>
    Blackboard? PublicBlackboard { get; }

    /// <summary>Of the script that the object runs.</summary>
    Context? CurrentContext { get; }

    Animator? GetAnimator(int index);

    /// <summary>Its parameters back to their defaults.</summary>
    void StopAnimator(int index);

    PlayableObjectBase? GetPlayableObject(int id);
    HoldObject? GetHoldObject(int index);
    void ChangeController(int index, AnimationController controller);
    void SetAnimatorBool(int index, string name, bool value);
    void SetAnimatorInt(int index, string name, int value);
    void SetAnimatorFloat(int index, string name, float value);
    void SetAnimatorTrigger(int index, string name);
    void SetAnimatorTrigger(int index, string name, float delay);

    /// <summary>Who has that place.</summary>
    CharaBase? GetCharaBySlot(int slot);

    Transform? GetTransform(int index);
    SceneObject? GetObject(string key);
}
