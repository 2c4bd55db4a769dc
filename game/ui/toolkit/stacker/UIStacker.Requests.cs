namespace Vorneth.CanvasUIExtension;

public partial class UIStacker
{
    public enum Process { Push, Pop, PopTo, PopAll }

    /// <summary>Gives the template of a screen by its path.</summary>
    public delegate IFuture<Template> LoadFunction(string assetPath);

    /// <summary>How a screen is pushed; it also reaches the screen as the parameter of its opening.</summary>
    public class DefaultParam
    {
        /// <summary>The screen below leaves with its transition, and comes back when the push fails.</summary>
        public bool canHideAnimation = true;

        /// <summary>The screen below is told that it is covered.</summary>
        public bool canHideCallback = true;

        /// <summary>In place of the stacker's own loader.</summary>
        public LoadFunction? loadFunction;
    }

    public readonly record struct PopToParam(bool isParallel, bool isTargetHide)
    {
        /// <summary>One screen closes after the other, and the target shows itself.</summary>
        public static readonly PopToParam Default;
    }

    /// <summary>One request in the queue.</summary>
    protected abstract class QueueDataBase(Process process, string assetPath, DefaultParam? param, Type targetType, PopToParam popToParam)
    {
        bool m_IsProcessing;

        public Process Process { get; } = process;

        /// <summary>Empty unless something is pushed.</summary>
        public string AssetPath { get; } = assetPath;

        /// <summary>Null unless something is pushed.</summary>
        public DefaultParam? Param { get; } = param;

        public Type TargetType { get; } = targetType;
        public PopToParam PopToParam { get; } = popToParam;

        /// <summary>What is popped; null for whatever is on top by then.</summary>
        public IStackableUI? Screen { get; init; }

        public abstract IFuture Future { get; }
        public abstract void Success(IStackableUI? screen);
        public abstract void Fail(Exception? error);

        public bool IsProcessing => m_IsProcessing && !IsFinished;
        public bool IsFinished => Future.Completed;
        public void MarkProcessing() => m_IsProcessing = true;

        public override string ToString() => $"{Process} {AssetPath}".TrimEnd();
    }

    sealed class QueueData<T>(Process process, string assetPath = "", DefaultParam? param = null, PopToParam popToParam = default)
        : QueueDataBase(process, assetPath, param, typeof(T), popToParam) where T : class
    {
        public Future<T> Processing { get; } = new();
        public override IFuture Future => Processing;
        public override void Success(IStackableUI? screen) => Processing.Success((screen as T)!);
        public override void Fail(Exception? error) => Processing.Fail(error);
    }
}
