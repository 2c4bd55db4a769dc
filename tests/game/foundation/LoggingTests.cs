#define VORNETH_LOG
using Vorneth.Logging;

namespace Game.Tests.Foundation;

public class LoggingTests
{
    sealed class Memory : ILogWriter
    {
        public readonly List<string> Lines = [];
        public void Write(LogLevel level, string text) => Lines.Add(text);
    }

    readonly Memory written = new();
    readonly LogContext root = new(null, "", LogLevel.Debug, LogForwardMode.Mixed);

    public LoggingTests() => root.AddHandler(new LogHandler(new PlainTextLogFormatter(false), written));

    [Theory]
    [InlineData(LogForwardMode.Single, LogLevel.All, false)]
    [InlineData(LogForwardMode.Mixed, LogLevel.All, true)]
    [InlineData(LogForwardMode.Mixed, LogLevel.Error, false)]
    [InlineData(LogForwardMode.All, LogLevel.Error, true)]
    public void A_context_hands_on_what_its_mode_and_threshold_allow(LogForwardMode mode, LogLevel threshold, bool arrives)
    {
        var context = new LogContext(root, "Net", threshold, mode);
        context.Warning("timeout after {0} s", 3);
        Assert.Equal(arrives ? ["[Warning:Net] timeout after 3 s"] : [], written.Lines);
    }

    [Fact]
    public void Parameters_follow_the_message_of_the_context_that_handles_it()
    {
        var context = root.CreateContext("Net", LogForwardMode.Mixed);
        root.AddParam("area", 1);
        root.AddParamOnce("try", 2);

        context.Info("{not a format}");
        root.Error("lost");
        root.Trace("too much detail");

        Assert.Equal(["[Info:Net] {not a format}\narea = 1\ntry = 2\n", "[Error] lost\narea = 1\n"], written.Lines);
    }
}
