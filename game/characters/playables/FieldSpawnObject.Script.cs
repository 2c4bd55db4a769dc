using Engine.Animation;
using Vorneth.VisualScripting;

namespace Mewkin2;

// Its script finds the one animator that there is, whatever its number.
public sealed partial class FieldSpawnObject : IPlayableHolder
{
    SceneObject IPlayableHolder.sceneObject => Owner;
    Blackboard? IPlayableHolder.PublicBlackboard => null;
    Context? IPlayableHolder.CurrentContext => null;

    Animator? IPlayableHolder.GetAnimator(int index) => animator;

    void IPlayableHolder.StopAnimator(int index)
    {
        if (animator.IsAlive())
            Utility.SetDefaultAnimatorParameters(animator);
    }

    void IPlayableHolder.SetAnimatorBool(int index, string name, bool value) => animator?.SetBool(name, value);
    void IPlayableHolder.SetAnimatorInt(int index, string name, int value) => animator?.SetInt(name, value);
    void IPlayableHolder.SetAnimatorFloat(int index, string name, float value) => animator?.SetFloat(name, value);
    void IPlayableHolder.SetAnimatorTrigger(int index, string name) => animator?.SetTrigger(name);
    void IPlayableHolder.SetAnimatorTrigger(int index, string name, float delay)
        => this.CallWaitForSeconds(delay, () => animator?.SetTrigger(name));

    PlayableObjectBase? IPlayableHolder.GetPlayableObject(int id) => null;
    HoldObject? IPlayableHolder.GetHoldObject(int index) => null;
    void IPlayableHolder.ChangeController(int index, AnimationController controller) { }
    CharaBase? IPlayableHolder.GetCharaBySlot(int slot) => null;
    Transform? IPlayableHolder.GetTransform(int index) => null;
    SceneObject? IPlayableHolder.GetObject(string key) => null;
}
