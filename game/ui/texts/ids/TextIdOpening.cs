namespace Multilingual;

public enum TextIdOpening
{
    PictureStoryText_1 = 0,
    PictureStoryText_2,
    PictureStoryText_3_1,
    PictureStoryText_3_2,
    PictureStoryText_4,
    PictureStoryText_5,
}
