namespace Mewkin2;

/// <summary>Ends whatever is played and starts again from the title.</summary>
public interface ITitleReturn
{
    void ReturnTitle();
}
