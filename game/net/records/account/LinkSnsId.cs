namespace Mewkin2.Net;

/// <summary>A provider through which players sign in.</summary>
public enum LinkSnsId
{
    Facebook = 1,
    Line = 2,
    Siwaimplicit = 3,
    Google = 4,
}
