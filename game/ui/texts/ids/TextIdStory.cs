namespace Multilingual;

public enum TextIdStory
{
    None = 0,
    Download_01,
    Download_02,
    Download_03,
    Download_04,
    Download_05,
    Download_06,
    Download_07,
    Download_08,
    Download_09,
    Story_0101_00_01 = 1010001,
    Story_0101_00_02,
    Story_0101_00_03,
    Story_0101_01_01 = 1010101,
    Story_0101_01_02,
    Story_0101_01_03,
    Story_0102_00_01 = 1020001,
    Story_0102_00_02,
    Story_0102_00_03,
}
