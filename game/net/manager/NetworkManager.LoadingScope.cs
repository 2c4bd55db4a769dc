/*
 * Announces the begin of a call when constructed and its end when disposed, with the same two
 * flags, so that listeners can pair them. RequestAsync holds one scope for all tries of a call.
 */
namespace Mewkin2;

public partial class NetworkManager
{
    /// <summary>Lasts as long as a call, for whoever shows that something is loading.</summary>
    public readonly struct LoadingScope : IDisposable
    {
        public delegate void BeginRequest(bool isIgnoreError, bool isSheild);
        public delegate void EndRequest(bool isIgnoreError, bool isSheild);

        public static event BeginRequest? OnBeginRequest;
        public static event EndRequest? OnEndRequest;

        /// <summary>
        /// Static events would keep their subscribers beyond the world they belong to, so both are
        /// emptied when it ends.
        /// </summary>
        static LoadingScope() => World.Ended += static () => (OnBeginRequest, OnEndRequest) = (null, null);

        readonly bool isIgnoreError;
        readonly bool isSheild;

        public LoadingScope(bool isIgnoreError, bool isSheild)
        {
            this.isIgnoreError = isIgnoreError;
            this.isSheild = isSheild;
            OnBeginRequest?.Invoke(isIgnoreError, isSheild);
        }

        public void Dispose() => OnEndRequest?.Invoke(isIgnoreError, isSheild);
    }
}
