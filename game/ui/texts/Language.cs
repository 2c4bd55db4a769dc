namespace Multilingual;

public enum Language
{
    Japanese = 0,
}
