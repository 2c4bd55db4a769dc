using Engine.UI;

namespace Mewkin2.Puzzle;

/// <summary>Says how often a problem can still be begun anew for nothing, or what it costs.</summary>
public sealed class CanvasUIPuzzleHeaderRetryButton : Component
{
    public Label textRetry = null!;
    public SceneObject normalRoot = null!;
    public Label textCount = null!;
    public SceneObject rubyRoot = null!;
    public Label textRubyCount = null!;

    static string Text_Label_Retry => "リ<space=-7>トライ";
    static string Format_Label_Count => "あと<size=40>{0}</size>";

    public void Setup(int retryCount, int rubyCount)
    {
        textRetry.Text = Text_Label_Retry;
        normalRoot.SetActiveCheck(retryCount > 0);
        rubyRoot.SetActiveCheck(retryCount < 1);
        textCount.Text = string.Format(Format_Label_Count, retryCount);
        textRubyCount.Text = rubyCount.ToString();
    }
}
