using Authoring.Art;
using Authoring.Clay;
using Authoring.Models.Farm;
using Mewkin2.Net;

namespace Authoring;

/// <summary>The animals of the barn, as lists show them.</summary>
sealed class AnimalPictures : IContent
{
    /// <summary>By the numbers of their kinds.</summary>
    static readonly (int Kind, ClayModel Animal)[] Animals =
    [
        (1, new FarmAnimal("hen")), (2, new FarmAnimal("sheep")), (3, new FarmAnimal("cow")), (4, new Hive()),
    ];

    public void Declare(ContentList list)
    {
        foreach (var (kind, animal) in Animals)
        {
            var (path, model) = (Item.GetIconPath(kind), list.Model(animal));
            list.Add(
                path,
                () => Icons.Make(ContentList.NameOf(path), canvas => ModelPicture.Draw(canvas, ContentBuild.Get<Template>(model))));
        }
    }
}
