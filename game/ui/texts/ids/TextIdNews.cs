namespace Multilingual;

public enum TextIdNews
{
    Title = 0,
    Title_NewsTab,
    Title_ImportantTab,
}
