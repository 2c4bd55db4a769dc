using Engine;

namespace App.Shows;

static class IslandShow
{
    [Show("island")]
    static void Build() { }
}
