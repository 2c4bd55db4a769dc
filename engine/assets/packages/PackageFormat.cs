using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// A package file: this header, the packed index, then the packed content of each asset. The index holds a CRC-32 of
/// every content, so its own stands for the whole package.
/// </summary>
[StructLayout(LayoutKind.Sequential, Pack = 1)]
readonly record struct PackageHeader(long Magic, int Version, uint IndexCrc, int IndexStored, int IndexLength)
{
    public const long RightMagic = 0x31_4B_43_41_50_57_45_4D; // "MEWPACK1"
    public const int RightVersion = 1;
}

/// <summary>Where one asset's content lies, counted from the end of the index, and which assets it refers to.</summary>
readonly record struct PackageEntry(string Path, string TypeName, long Offset, int Stored, int Length, uint Crc, int[] References);

/// <summary>An asset of another package that something in this one refers to.</summary>
readonly record struct PackageLink(string Package, string Path, string TypeName);
