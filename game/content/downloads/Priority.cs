namespace Vorneth.FileDownload;

/// <summary>Lower ones run sooner.</summary>
public enum Priority
{
    High = 0,
    Normal = 1,
    Low = 2,
}
