using System.Collections.Concurrent;
using Vorneth.VisualScripting;

namespace Vorneth.BT
{
    /// <summary>Lets trees call this method, which takes nothing. They can call no other one.</summary>
    [AttributeUsage(AttributeTargets.Method)]
    public sealed class ScriptCallableAttribute : Attribute;

    /// <summary>The methods that trees may call. The table is written when the program is built.</summary>
    public static class CallableMethods
    {
        /// <param name="IsStatic">Nobody has to be there for it.</param>
        /// <param name="Call">Gets the receiver; null for a method without a result.</param>
        public sealed record Method(bool IsStatic, Func<object?, object?> Call);

        /// <summary>The answers of conditions, which trees ask for in every tick.</summary>
        public static readonly object Yes = true, No = false;

        // The comparer is named so that it is there before the first tree asks.
        static readonly ConcurrentDictionary<(string Type, string Name), Method> Known = new(EqualityComparer<(string, string)>.Default);

        public static void Add(Type type, string name, Method method) => Known[(type.FullName!, name)] = method;
        public static Method? Find(string type, string name) => Known.TryGetValue((type, name), out var method) ? method : null;
    }

    /// <summary>Names a method that trees may call.</summary>
    [Serializable]
    public sealed class MethodHandle
    {
        [Saved] string m_InstanceType = "";
        [Saved] string m_Name = "";

        public MethodHandle() { }

        public MethodHandle(Type instanceType, string name) => (m_InstanceType, m_Name) = (instanceType.FullName!, name);

        public string Name => m_Name;
        public string InstanceType => m_InstanceType;
        public CallableMethods.Method? Value => CallableMethods.Find(m_InstanceType, m_Name);
        public bool IsValid => Value is not null;

        public override string ToString() => $"{m_InstanceType}.{m_Name}";

        /// <returns>False when there is no such method, nobody to call it on, or when it fails.</returns>
        internal static bool TryCall(MethodHandle? handle, object? receiver, out object? result)
        {
            result = null;
            if (handle?.Value is not { } method || !method.IsStatic && receiver is null or IMortal { IsGone: true })
                return false;
            try
            {
                result = method.Call(receiver);
                return true;
            }
            catch (Exception)
            {
                // Trees take it for an answer.
                return false;
            }
        }
    }
}

namespace Vorneth.BT.MethodBehaviours
{
    [Behaviour("関数/関数タスク(0)"), Desc("関数を呼び出します")]
    public sealed class MethodTaskParam : TaskParam
    {
        [Saved] DataAsset? m_Receiver;
        [Saved] MethodHandle? m_Method;

        [Slot("Receiver"), Desc("レシーバ(staticの場合は不要)")] public object? Receiver { get => m_Receiver; set => m_Receiver = (DataAsset?)value; }
        [Slot("Method"), Desc("関数")] public MethodHandle? Method { get => m_Method; set => m_Method = value; }

        public override BehaviourInstance Derive() => new MethodTask();
    }

    public sealed class MethodTask : InstantTask<MethodTaskParam>
    {
        ParameterBinding<object> m_Receiver = "Receiver";
        ParameterBinding<MethodHandle> m_Method = "Method";

        protected override bool DoTask() => MethodHandle.TryCall(m_Method.Resolve(this), m_Receiver.Resolve(this), out _);
    }

    [Behaviour("関数/関数条件(0)"), Desc("boolを返す関数を呼び出しtrueを返す場合に子を実行、falseを返す場合には失敗を返します")]
    public sealed class MethodConditionalParam : ConditionalParam
    {
        [Saved] DataAsset? m_Receiver;
        [Saved] MethodHandle? m_Method;

        [Slot("Receiver"), Desc("レシーバ(staticの場合は不要)")] public object? Receiver { get => m_Receiver; set => m_Receiver = (DataAsset?)value; }
        [Slot("Method"), Desc("関数")] public MethodHandle? Method { get => m_Method; set => m_Method = value; }

        public override BehaviourInstance Derive() => new MethodConditional();
    }

    public sealed class MethodConditional : Conditional<MethodConditionalParam>
    {
        ParameterBinding<object> m_Receiver = "Receiver";
        ParameterBinding<MethodHandle> m_Method = "Method";

        protected override bool Condition()
            => MethodHandle.TryCall(m_Method.Resolve(this), m_Receiver.Resolve(this), out var result) && result is true;
    }
}
