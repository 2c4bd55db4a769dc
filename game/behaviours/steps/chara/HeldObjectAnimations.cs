/*
 * Drives the animator of whatever a character holds in a given hand: playing a state, setting
 * parameters, resetting them or swapping the controller. The actions all build on
 * HeldObjectAction, which finds the object by its Joint and calls Act only if there is one. The
 * four that set a parameter go through HeldObjectValueAction, which also resolves the parameter's
 * name and leaves just the typed call to Set. None of them keeps state of its own; what they
 * change lives in the held object.
 */
using Engine.Animation;
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.Chara
{
    [UniversalAction(PathPrefix.Chara + "持ち物/モーション/再生"), Desc("持っている物のステートを再生します。")]
    public sealed class PlayHoldingObjectAnimation : HeldObjectParam
    {
        [Slot("StateName"), Desc("ステート名")] public string StateName = "";
        /// <summary>
        /// Is handed on as it is, and a null from the binding becomes an empty string too, so both
        /// mean every layer.
        /// </summary>
        [Slot("LayerName"), Desc("レイヤー名(空は全て)"), Advanced] public string LayerName = "";

        public override IUniversalAction Derive() => new PlayHoldingObjectAnimationImpl();
    }

    public sealed class PlayHoldingObjectAnimationImpl : HeldObjectAction<PlayHoldingObjectAnimation>
    {
        ParameterBinding<string> m_StateName = "StateName";
        ParameterBinding<string> m_LayerName = "LayerName";

        /// <summary>
        /// The type is written as Mewkin2.HoldObject because plain HoldObject in this namespace is
        /// the param class for taking something in hand.
        /// </summary>
        protected override void Act(CharaBase self, Mewkin2.HoldObject held, CharaBase.JointType joint)
            => held.PlayAnimatorState(m_StateName.Resolve(this) ?? "", m_LayerName.Resolve(this) ?? "");
    }

    /// <summary>Sets something that the transitions of the held object's animator look at.</summary>
    public abstract class HeldObjectValueParam : HeldObjectParam
    {
        /// <summary>
        /// Has to match a parameter of the held object's animator, and its kind has to suit the
        /// action: a Bool for the Bool action, and so on.
        /// </summary>
        [Slot("ParamName"), Desc("パラメーター名")] public string ParamName = "";

        public override string GetReadableString() => $"{Joint}: {ParamName}";
    }

    /// <summary>
    /// For a further kind of parameter, derive from this and write only Set; finding the object and
    /// the name is done by then.
    /// </summary>
    public abstract class HeldObjectValueAction<T> : HeldObjectAction<T> where T : HeldObjectValueParam
    {
        ParameterBinding<string> m_ParamName = "ParamName";

        /// <summary>
        /// Sealed so that every kind gets its name the same way. A null name reaches Set as an
        /// empty string, so Set needs no null check.
        /// </summary>
        protected sealed override void Act(CharaBase self, Mewkin2.HoldObject held, CharaBase.JointType joint)
            => Set(held, m_ParamName.Resolve(this) ?? "");
        protected abstract void Set(Mewkin2.HoldObject held, string name);
    }

    [UniversalAction(PathPrefix.Chara + "持ち物/モーション/Boolの設定"), Desc("持っている物のBoolパラメーターを設定します。")]
    public sealed class SetHoldingObjectAnimationBool : HeldObjectValueParam
    {
        [Slot("Value"), Desc("値")] public bool Value;

        public override IUniversalAction Derive() => new SetHoldingObjectAnimationBoolImpl();
    }

    public sealed class SetHoldingObjectAnimationBoolImpl : HeldObjectValueAction<SetHoldingObjectAnimationBool>
    {
        ParameterBinding<bool> m_Value = "Value";

        /// <summary>
        /// The value is resolved only here, after a held object was found; with an empty hand the
        /// Value binding isn't read.
        /// </summary>
        protected override void Set(Mewkin2.HoldObject held, string name) => held.SetAnimatorBool(name, m_Value.Resolve(this));
    }

    [UniversalAction(PathPrefix.Chara + "持ち物/モーション/Floatの設定"), Desc("持っている物のFloatパラメーターを設定します。")]
    public sealed class SetHoldingObjectAnimationFloat : HeldObjectValueParam
    {
        [Slot("Value"), Desc("値")] public float Value;

        public override IUniversalAction Derive() => new SetHoldingObjectAnimationFloatImpl();
    }

    public sealed class SetHoldingObjectAnimationFloatImpl : HeldObjectValueAction<SetHoldingObjectAnimationFloat>
    {
        ParameterBinding<float> m_Value = "Value";

        protected override void Set(Mewkin2.HoldObject held, string name) => held.SetAnimatorFloat(name, m_Value.Resolve(this));
    }

    [UniversalAction(PathPrefix.Chara + "持ち物/モーション/Intの設定"), Desc("持っている物のIntパラメーターを設定します。")]
    public sealed class SetHoldingObjectAnimationInt : HeldObjectValueParam
    {
        [Slot("Value"), Desc("値")] public int Value;

        public override IUniversalAction Derive() => new SetHoldingObjectAnimationIntImpl();
    }

    public sealed class SetHoldingObjectAnimationIntImpl : HeldObjectValueAction<SetHoldingObjectAnimationInt>
    {
        ParameterBinding<int> m_Value = "Value";

        protected override void Set(Mewkin2.HoldObject held, string name) => held.SetAnimatorInt(name, m_Value.Resolve(this));
    }

    [UniversalAction(PathPrefix.Chara + "持ち物/モーション/Triggerの設定"), Desc("持っている物のTriggerを引きます。")]
    public sealed class SetHoldingObjectAnimationTrigger : HeldObjectValueParam
    {
        /// <summary>
        /// Has no Value slot, since a trigger is only pulled; the name from the base class is all
        /// it needs.
        /// </summary>
        public override IUniversalAction Derive() => new SetHoldingObjectAnimationTriggerImpl();
    }

    public sealed class SetHoldingObjectAnimationTriggerImpl : HeldObjectValueAction<SetHoldingObjectAnimationTrigger>
    {
        protected override void Set(Mewkin2.HoldObject held, string name) => held.SetAnimatorTrigger(name);
    }

    [UniversalAction(PathPrefix.Chara + "持ち物/モーション/停止"), Desc("持っている物のパラメーターを初期値に戻します。")]
    public sealed class StopHoldingObjectAnimation : HeldObjectParam
    {
        public override IUniversalAction Derive() => new StopHoldingObjectAnimationImpl();
    }

    public sealed class StopHoldingObjectAnimationImpl : HeldObjectAction<StopHoldingObjectAnimation>
    {
        /// <summary>
        /// Touches only the animator; the object stays in the hand.
        /// </summary>
        protected override void Act(CharaBase self, Mewkin2.HoldObject held, CharaBase.JointType joint) => held.StopAnimator();
    }
}

namespace Mewkin2.VisualScripting.HoldObjectScipt
{
    /// <summary>
    /// Lies in a namespace of its own beside Chara, which is why the base classes are written with
    /// the Chara prefix.
    /// </summary>
    [UniversalAction(PathPrefix.Chara + "持ち物/モーション/コントローラーの変更"), Desc("持っている物のコントローラーを変更します。空で元に戻します。")]
    public sealed class ChangeController : Chara.HeldObjectParam
    {
        [Slot("Controller"), Desc("コントローラー")] public AnimationController? Controller;

        public override IUniversalAction Derive() => new ChangeControllerImpl();
    }

    public sealed class ChangeControllerImpl : Chara.HeldObjectAction<ChangeController>
    {
        ParameterBinding<AnimationController> m_Controller = "Controller";

        /// <summary>
        /// A null controller is passed on and not skipped, because leaving the slot empty is how a
        /// script asks for the former controller back.
        /// </summary>
        protected override void Act(CharaBase self, Mewkin2.HoldObject held, CharaBase.JointType joint)
            => held.ChangeAnimationController(m_Controller.Resolve(this));
    }
}
