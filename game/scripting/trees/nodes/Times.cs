/*
 * Nodes that measure time with a StepTimer: tasks that wait and then succeed or fail, and
 * decorators that limit the child's time or hold back its result. Starting the timer hands it the
 * node and the evaluator's random source; after that it is only polled, so the end is noticed at
 * the first check after the time is up. The tasks and the decorators have parallel base classes
 * with the same three slots, and each namespace has its own Timeout and TimeoutParam.
 */
using Vorneth.VisualScripting;

namespace Vorneth.BT.FoundationBehaviours
{
    public abstract class TimeTaskParam : TaskParam
    {
        [Saved] float m_Duration;
        [Saved] float m_Error;
        [Saved] bool m_Realtime;

        /// <summary>In seconds.</summary>
        [Slot("Duration"), Desc("秒数")] public float Duration { get => m_Duration; set => m_Duration = value; }

        /// <summary>Up to this many seconds more, by chance.</summary>
        [Slot("Error"), Desc("誤差"), Advanced] public float Error { get => m_Error; set => m_Error = value; }

        /// <summary>Goes on while the game's time stands still.</summary>
        [Slot("Realtime"), Desc("Realtime"), Advanced] public bool Realtime { get => m_Realtime; set => m_Realtime = value; }
    }

    [Behaviour("基本/タスク/待機"), Desc("指定秒数待機します。待機が完了すると成功を返します。")]
    public sealed class WaitParam : TimeTaskParam
    {
        public override BehaviourInstance Derive() => new Wait();
    }

    [Behaviour("基本/タスク/タイムアウト"), Desc("指定秒数後に失敗を返します")]
    public sealed class TimeoutParam : TimeTaskParam
    {
        public override BehaviourInstance Derive() => new Timeout();
    }

    public abstract class TimeTask<T> : ContinuousTask<T> where T : TimeTaskParam
    {
        StepTimer timer = new();

        protected abstract State ReturnOnComplete { get; }

        protected override void InitializeTask() => timer.Start(this, Evaluator.Random);

        protected override void DoTask()
        {
            if (timer.IsOver(this))
                Terminate(ReturnOnComplete);
        }
    }

    public sealed class Wait : TimeTask<WaitParam>
    {
        protected override State ReturnOnComplete => State.Success;
    }

    public sealed class Timeout : TimeTask<TimeoutParam>
    {
        protected override State ReturnOnComplete => State.Failure;
    }
}

namespace Vorneth.BT.Decorators
{
    public abstract class TimeDecoratorParam : DecoratorParam
    {
        [Saved] float m_Duration;
        [Saved] float m_Error;
        [Saved] bool m_Realtime;

        /// <summary>In seconds.</summary>
        [Slot("Duration"), Desc("秒数")] public float Duration { get => m_Duration; set => m_Duration = value; }

        /// <summary>Up to this many seconds more, by chance.</summary>
        [Slot("Error"), Desc("誤差"), Advanced] public float Error { get => m_Error; set => m_Error = value; }

        /// <summary>Goes on while the game's time stands still.</summary>
        [Slot("Realtime"), Desc("Realtime"), Advanced] public bool Realtime { get => m_Realtime; set => m_Realtime = value; }
    }

    public abstract class TimeDecorator<T> : Decorator<T> where T : TimeDecoratorParam
    {
        StepTimer timer = new();

        protected bool IsOver => timer.IsOver(this);

        protected void StartTimer() => timer.Start(this, Evaluator.Random);
    }

    [Behaviour("基本/デコレータ/タイムアウト"), Desc("指定時間以内に完了しない場合失敗を返します")]
    public sealed class TimeoutParam : TimeDecoratorParam
    {
        public override BehaviourInstance Derive() => new Timeout();
    }

    /// <summary>The child has to be done in time.</summary>
    public sealed class Timeout : TimeDecorator<TimeoutParam>
    {
        protected internal override void OnInitialize()
        {
            base.OnInitialize();
            // Comes before the child starts, so that its immediate first step counts towards the
            // limit and no update polls a timer that hasn't been started for this run.
            StartTimer();
            RunDecoratorChild(immediate: true);
        }

        protected internal override void OnUpdate()
        {
            if (IsOver)
                Terminate(State.Failure);
        }
    }

    [Behaviour("基本/デコレータ/バッファ"), Desc("子の実行結果を一定時間バッファリングします")]
    public sealed class BufferParam : TimeDecoratorParam
    {
        [Saved] bool m_IncludeChild;

        [Slot("IncludeChild"), Desc("子の実行にかかった時間も含める")] public bool IncludeChild { get => m_IncludeChild; set => m_IncludeChild = value; }

        public override BehaviourInstance Derive() => new Buffer();
    }

    /// <summary>Keeps the child's result back for a while.</summary>
    public sealed class Buffer : TimeDecorator<BufferParam>
    {
        ParameterBinding<bool> m_IncludeChild = "IncludeChild";
        /// <summary>
        /// Null until the child has ended, which tells "no result yet" from every State.
        /// </summary>
        State? m_Result;
        bool m_HasIncludeChild;

        protected internal override void OnInitialize()
        {
            // A result left from an earlier run could end this one before its child has. The flag
            // is resolved once, so that OnTerminateChild takes the same path as this method even
            // if the slot's value changes meanwhile.
            base.OnInitialize();
            (m_Result, m_HasIncludeChild) = (null, m_IncludeChild.Resolve(this));
            // With the child's time included, the clock runs from here and updates go on;
            // otherwise the node sleeps until the child ends.
            if (m_HasIncludeChild)
                StartTimer();
            else
                Wait();
            RunDecoratorChild(immediate: true);
        }

        protected override void OnTerminateChild(BehaviourInstance child, State reason)
        {
            m_Result = reason;
            if (m_HasIncludeChild)
                return;
            // The timer must start before Resume, as the next update asks IsOver.
            StartTimer();
            Resume();
        }

        protected internal override void OnUpdate()
        {
            // Both have to hold. With Duration 3, Error 0 and a child that takes 2 seconds, the
            // node ends after about 3 seconds if IncludeChild is set, and after about 5 if not. A
            // child that takes 4 seconds gives about 4 and 7.
            if (m_Result is { } result && IsOver)
                Terminate(result);
        }
    }
}
