using Engine.UI;

/// <summary>A line of a profile; what is not known yet stays a secret.</summary>
public sealed class UIProfileListItem : Component
{
    public Label titleText = null!;
    public Label contentText = null!;
    public Image secretImage = null!;

    public void Setup(string title, string? content)
    {
        titleText.Text = title;
        contentText.Text = content ?? "";
        secretImage.Owner.SetActiveCheck(string.IsNullOrEmpty(content));
    }
}
