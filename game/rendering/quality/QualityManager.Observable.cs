namespace Mewkin2;

public static partial class QualityManager
{
    /// <summary>Tells of every setting, also to the same value.</summary>
    public sealed class Observable<T>(T value, Action<T>? observer = null)
    {
        T m_Value = value;

        public event Action<T>? OnNext = observer;

        public T Value
        {
            get => m_Value;
            set
            {
                m_Value = value;
                OnNext?.Invoke(value);
            }
        }

        /// <returns>Ends the subscription.</returns>
        public Action SubscribePermanent(Action<T> observer)
        {
            OnNext += observer;
            return () => OnNext -= observer;
        }
    }
}
