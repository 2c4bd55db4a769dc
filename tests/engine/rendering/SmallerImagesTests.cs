using Engine.Rendering;
using Xunit;

namespace Engine.Tests.Rendering;

public sealed class SmallerImagesTests
{
    /// <summary>Several pixels are joined at a time, and the last ones of a row on their own.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(19)]
    [InlineData(32)]
    public void Each_pixel_is_the_mean_of_four(int width)
    {
        var (upper, lower, half) = (new byte[width * 4], new byte[width * 4], new byte[Math.Max(1, width / 2) * 4]);
        new Random(width).NextBytes(upper);
        new Random(-width).NextBytes(lower);
        SmallerImages.Join(upper, lower, half);
        for (var i = 0; i < half.Length; i++)
        {
            var left = i / 4 * 8 + i % 4;
            var right = width == 1 ? left : left + 4;
            Assert.Equal((upper[left] + upper[right] + lower[left] + lower[right] + 2) / 4, half[i]);
        }
    }
}
