using System.Numerics;
using Engine;
using Engine.Input;
using Engine.UI;
using Mewkin2;
using Mewkin2.Net;

namespace App.Shows;

/// <summary>The main screen over the island of a player who has got going.</summary>
static class HudShows
{
    [Show("hud")]
    static void Hud() => Open();

    public static void Open()
    {
        CameraShows.Open();
        SampleIsland.WaitFor(() => GameManager.I.IsGameStart);
    }

    [Show("menu")]
    static void Menu()
    {
        Open();
        GameUI.I.Top.Menu.OnClickOpen();
    }
}
