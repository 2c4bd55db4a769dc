/*
 * Declares the game's sound effects, each put together in code from notes, glides, puffs, hits and
 * mews. The instance method Declare goes through them once; each Add there notes the id in
 * resident, which feeds the set of sounds kept at hand, and passes a factory to the static Declare
 * under the path from PathOf. Nothing is rendered at that point. When a factory runs, it makes a
 * fresh cue, and Make renders it and fills in the rules for playing it. The instruments are shared
 * between cues.
 */
using System.Runtime.CompilerServices;
using Authoring.Behaviours;
using static Mewkin2.SE_ID;

namespace Authoring.Sounds;

/// <summary>What the island answers when it is touched: wood for buttons, rising notes for rewards, and small voices.</summary>
sealed class Effects : IContent
{
    /// <summary>
    /// Shared by the two entries for the cloud sound, the built-in one and the one under
    /// UI_ShowCloud, so that both render alike.
    /// </summary>
    const double CloudLevel = 0.36, CloudRoom = 0.2;

    /// <summary>
    /// Ids in the order of declaration, which is also their order in the SESet. Call Declare once
    /// per object, since a second call would append the ids again.
    /// </summary>
    readonly List<uint> resident = [];

    // What answers a touch rings shorter than in a song.
    internal static readonly Instrument Wood = Struck.WoodBlock(),
        Marimba = Struck.Marimba(0.16),
        Bells = Struck.Glockenspiel(0.32),
        Box = Struck.MusicBox(0.32),
        Harp = Plucked.Harp(),
        Flute = Blown.Recorder();

    /// <summary>
    /// The resident set is declared first although its list is still empty: its factory holds on to
    /// the field and reads it only when run, by which time the calls below must have filled it.
    /// </summary>
    public void Declare(ContentList list)
    {
        // All of these are there from the title on.
        list.Add(
            SoundManager.ResidentCommonSoundPath,
            () => new SESet([.. resident.Select(id => ContentBuild.Get<AudioData>(PathOf(id)))]));
        // Gets the list itself, not a copy, so any ids it appends join the resident set too.
        new PuzzleEffects(resident).Declare(list);
        // Goes in through BuiltIn and past Add, so this path puts nothing in resident; the id
        // enters by the UI_ShowCloud entry further down.
        list.BuiltIn(SoundManager.CloudSoundPath, static () => Make(UI_ShowCloud, Clouds(), CloudLevel, CloudRoom));

        // Buttons.
        Add(list, UI_ApplyDown, () => new Cue().Notes(Wood, "e5", 0, strength: 0.5), 0.14);
        // The numbers after the notes are the step between them, the start and the strength. Wood
        // gives the knock at 0, and a softer marimba follows 0.01 s later, close enough to fuse
        // with it.
        Add(list, UI_ApplyClick, () => new Cue().Notes(Wood, "g5", 0).Notes(Marimba, "g5", 0, 0.01, 0.35), 0.32);
        Add(list, UI_Cancel, () => new Cue().Notes(Wood, "f5 c5", 0.06), 0.3);
        Add(list, UI_Error, () => new Cue().Notes(Marimba, "a4 g#4", 0.1, 0, 0.3).Notes(Wood, "a5 g#5", 0.1, 0, 0.5), 0.34);
        Add(list, UI_TabSwitching, () => new Cue().Notes(Wood, "b5", 0).Puff(1800, 2600, 0.07, 0, 0.12), 0.28);
        Add(list, UI_RaiseAndLower, () => new Cue().Notes(Wood, "a5", 0, strength: 0.4), 0.24);
        Add(list, UI_ArrowClick, () => new Cue().Notes(Wood, "c6", 0, strength: 0.5), 0.26);
        Add(list, UI_ValueSlider, () => new Cue().Notes(Wood, "e6", 0, strength: 0.3), 0.16);
        Add(list, UI_TalkTap, () => new Cue().Glide(700, 980, 0.06, 0, 0.4), 0.24);
        // Four notes 0.07 s apart start at 0, 0.07, 0.14 and 0.21, and the bells come in at 0.26.
        // The last two numbers belong to Add and not to the cue: level 0.45, room 0.3.
        Add(list, UI_TitleStartTap, () => new Cue().Notes(Marimba, "c5 e5 g5 c6", 0.07).Notes(Bells, "e6 g6", 0.09, 0.26, 0.35), 0.45, 0.3);

        // Windows and messages.
        Add(list, UI_PopOver, () => new Cue().Glide(380, 760, 0.09).Notes(Marimba, "g5", 0, 0.05, 0.3), 0.32);
        Add(list, UI_DefaultOpenDialog, () => new Cue().Puff(500, 1400, 0.16, 0, 0.25).Notes(Marimba, "c5 g5", 0.07, 0.04, 0.4), 0.34);
        Add(list, UI_Popup, () => new Cue().Glide(300, 620, 0.08).Notes(Box, "c6", 0, 0.06, 0.35), 0.34, 0.2);
        Add(list, UI_ShowCloud, Clouds, CloudLevel, CloudRoom);
        Add(list, 18, () => new Cue().Glide(340, 820, 0.1, 0, 0.5).Notes(Box, "g5 c6", 0.06, 0.08, 0.4), 0.36, 0.25);
        Add(list, UIStorySlides.ChangePageSEID, () => new Cue().Puff(900, 2100, 0.22, 0, 0.4).Puff(2000, 1300, 0.14, 0.16, 0.2), 0.28);
        Add(
            list, TitleScene.TitleINSE,
            () => new Cue().Puff(240, 900, 1.6, 0, 0.45, 0.6).Notes(Harp, "f4 a4 c5 f5 a5 c6", 0.12, 0.3, 0.4, 1.2), 0.4, 0.35);
        Add(list, UI_TipsChange, () => new Cue().Puff(1500, 2400, 0.14, 0, 0.3), 0.24);

        // Things that one gets.
        Add(
            list, UI_ReceivingRewardOpenDialog,
            () => new Cue().Notes(Harp, "f4 a4 c5 e5 g5", 0.05, 0, 0.55, 1).Notes(Bells, "d6 c6", 0.12, 0.3, 0.35), 0.42, 0.3);
        Add(list, UI_GetCoin, () => new Cue().Notes(Bells, "b5 e6", 0.07, 0, 0.5), 0.34, 0.15, climbs: true);
        Add(list, UI_GetExp, () => new Cue().Notes(Box, "g5 b5 d6", 0.05, 0, 0.4), 0.34, 0.2, climbs: true);
        // Until(0.09) ends the cue within the default apart of 0.1 s, so one tick is over before
        // the next may start.
        Add(list, UI_GaugeUp, () => new Cue().Notes(Wood, "e5", 0, 0, 0.25).Notes(Box, "e6", 0, 0, 0.05).Until(0.09), 0.12);
        Add(list, UI_Register, () => new Cue().Notes(Marimba, "g4 c5 e5", 0.07), 0.38, 0.2);
        Add(
            list, UI_Stamp,
            () => new Cue().Hit(Shaken.Thump, 0, 0.35).Notes(Wood, "g4 c5", 0.012, 0, 0.9).Puff(900, 420, 0.09, 0.004, 0.5, 0.1),
            0.42);
        // A dash in the notes takes up a step without sounding. At 0.11 s a step it stands at
        // 0.44, just where the harp comes in, and the marimba's e6 follows at 0.55.
        Add(list, JINGLE_LevelUpLogo, () => new Cue().Notes(Marimba, "c5 e5 g5 c6 - e6", 0.11)
            .Notes(Harp, "c4 g4 e5", 0.02, 0.44, 0.6, 1.5).Notes(Bells, "g6 c7", 0.1, 0.62, 0.4), 0.55, 0.35, jingle: true);
        // With the dash counted, the marimba's last note falls at 0.2 + 4 * 0.09 = 0.56, where the
        // flute joins. A change to the step or the number of notes means moving the flute too.
        Add(
            list, UI_FacilityBuildComplete,
            () => new Cue().Notes(Wood, "g4 g4", 0.1).Notes(Marimba, "f5 a5 - g5 c6", 0.09, 0.2).Notes(Flute, "e5", 0, 0.56, 0.3, 0.6),
            0.44, 0.3);

        // On the island.
        Add(
            list, UI_FacilityTap,
            () => new Cue().Hit(Shaken.Thump, 0, 0.12).Notes(Wood, "c5 e5", 0.05, 0, 0.5).Notes(Marimba, "c5", 0, 0.02, 0.25),
            0.28);
        Add(
            list, UI_LargeRockBreakPopup,
            () => new Cue().Hit(Shaken.Thump, 0, 1).Puff(1400, 240, 0.35, 0, 0.7, 0.06).Hit(Shaken.Thump, 0.09, 0.6), 0.55, 0.2);
        Add(list, RECRUIT_Ballonn_PopSound, () => new Cue().Glide(420, 980, 0.07, 0, 0.7), 0.34);
        Add(list, Field_Deco_Tap, () => new Cue().Notes(Wood, "d5", 0).Glide(500, 720, 0.08, 0.02, 0.3), 0.32);
        // Facility_NoBellWoodDoor repeats this cue without the bells, at the same level, room and
        // reach; a change to the door itself belongs in both.
        Add(
            list, Facility_WoodDoor,
            () => new Cue().Puff(700, 1100, 0.2, 0, 0.22).Notes(Wood, "a4 e5", 0.035, 0.17, 0.5).Notes(Bells, "a6 e6", 0.08, 0.1, 0.1),
            0.22, 0.15, reach: 14);

        // Cats.
        Add(list, Placement_Mewkin_Pick_Girl, () => new Cue().Mew(0.36, [640, 860, 900, 700], [0.05, 0.5, 0.6, 0.95]), 0.4, 0.1, reach: 40);
        Add(list, Placement_Mewkin_Pick_Boy, () => new Cue().Mew(0.4, [470, 620, 640, 480], [0.05, 0.45, 0.6, 0.95]), 0.4, 0.1, reach: 40);
        Add(
            list, Welcome_ClapHands_01, () => new Cue().Hit(Shaken.Clap).Hit(Shaken.Clap, 0.22, 0.5).Hit(Shaken.Clap, 0.44, 0.6),
            0.34, 0.2, reach: 25);

        // Curious, insistent, twice for joy, and a chirp on the way; the first way to mew is that of a tap.
        foreach (var (ids, deep) in ((int[], double)[])[(Mews_Girl, 1), (Mews_Boy, 0.74)])
        {
            // Scales the pitches for the deeper voice: 600 Hz becomes 444, and 980 becomes 725.2.
            // The variable deep is new in each round, so a factory that runs after the loop still
            // uses its own.
            double[] Melody(params double[] hertz) => [.. hertz.Select(h => h * deep)];
            // Entries 1 to 4 are read in this loop, so both arrays need at least five.
            Add(list, (uint)ids[1], () => new Cue().Mew(0.42, Melody(600, 680, 760, 980), [0.05, 0.4, 0.55, 0.7]), 0.36, 0.1, reach: 40);
            Add(
                list, (uint)ids[2], () => new Cue().Mew(0.62, Melody(560, 800, 860, 780, 600), [0.02, 0.4, 0.55, 0.75, 0.98]),
                0.36, 0.1, reach: 40);
            // The second mew starts at 0.21, which leaves 0.04 s of rest after the first one of
            // 0.17 s.
            Add(
                list, (uint)ids[3],
                () => new Cue().Mew(0.17, Melody(720, 860, 760), [0.1, 0.5, 0.8]).Mew(0.3, Melody(680, 900, 640), [0.05, 0.5, 0.95], 0.21),
                0.36, 0.1, reach: 40);
            Add(list, (uint)ids[4], () => new Cue().Mew(0.2, Melody(480, 620, 900), [0.05, 0.2, 0.5]), 0.36, 0.1, reach: 40);
        }

        // The camera.
        Add(list, PhotoUI.SeTakePhoto, () => new Cue().Puff(2400, 3600, 0.05, 0, 0.5)
            .Notes(Wood, "c6", 0)
            .Puff(3200, 1800, 0.07, 0.09, 0.4)
            .Notes(Wood, "g5", 0, 0.1, 0.7), 0.4);
        Add(list, PhotoUI.SeDispose, () => new Cue().Puff(1600, 700, 0.16, 0, 0.35).Notes(Wood, "e5", 0, 0.12, 0.5), 0.28);
        // The start rises from g5 to c6 and the end falls back over the same two notes at the same
        // level, so the two are heard as a pair.
        Add(list, PhotoUI.SeRecordStart, () => new Cue().Notes(Marimba, "g5 c6", 0.08), 0.34, 0.15);
        Add(list, PhotoUI.SeRecordEnd, () => new Cue().Notes(Marimba, "c6 g5", 0.08), 0.34, 0.15);

        // Things on their way.
        Add(list, UI_ScreenRotationButton, () => new Cue().Glide(520, 840, 0.1, 0, 0.35).Notes(Wood, "g5", 0), 0.28);
        Add(list, UI_ItemMoveToInventory, () => new Cue().Glide(900, 480, 0.1, 0, 0.4).Notes(Wood, "c5", 0, 0.08, 0.4), 0.28);
        Add(list, UI_ItemInventory_Move, () => new Cue().Notes(Wood, "e5 b5", 0.05), 0.26);
        Add(list, UI_ProductionBeginDrag, () => new Cue().Glide(520, 900, 0.07), 0.28);
        // Comes together with UI_Item_Pop, as its end.
        Add(list, UI_ItemGiving, () => new Cue().Notes(Wood, "g5 c6", 0.05, 0.07, 0.45), 0.2);
        Add(
            list, UIExpeditionLocationInfo.InfoTransitionSEID,
            () => new Cue().Puff(500, 1200, 0.12, 0, 0.25).Notes(Wood, "e5 a5", 0.06, 0.03), 0.26);
        Add(list, DailyMission_Cleared_Move, () => new Cue().Puff(600, 1900, 0.2, 0, 0.3).Notes(Wood, "e5", 0, 0.16), 0.28);
        Add(list, UI_FacilityDecoEdit_Stock, () => new Cue().Glide(860, 500, 0.14, 0, 0.4).Notes(Wood, "c5", 0, 0.12), 0.32);
        Add(list, UI_FacilityDecoEdit_Apply, () => new Cue().Hit(Shaken.Thump, 0, 0.6).Notes(Marimba, "c5 g5", 0.06, 0.02), 0.36);
        Add(
            list, Scene_Warp, () => new Cue().Glide(300, 1300, 0.35, 0, 0.4, 0.04).Notes(Bells, "c6 g6", 0.07, 0.28, 0.3), 0.34,
            0.35, reach: 40);

        // A house rises.
        Add(list, 20100004, () => new Cue().Glide(500, 1100, 0.3, 0, 0.35).Notes(Marimba, "g5 c6", 0.07, 0.2), 0.34, 0.2);
        Add(list, 20100005, () => new Cue().Notes(Wood, "c5 g5", 0.07).Notes(Bells, "c6", 0, 0.14, 0.4), 0.34, 0.2);
        Add(list, 20100006, () => new Cue().Notes(Harp, "c5 e5 g5 c6", 0.05, 0, 0.5, 0.8).Notes(Bells, "e6", 0, 0.22, 0.4), 0.4, 0.3);

        // The glide falls for 0.16 s and the thump lands as it ends, with the bells 0.02 s behind;
        // a longer fall moves both.
        Add(
            list, TrophyFall,
            () => new Cue().Glide(900, 260, 0.16, 0, 0.3).Hit(Shaken.Thump, 0.16, 0.7).Notes(Bells, "g5 d6", 0.06, 0.18, 0.4),
            0.38, 0.25);

        // Windows, pages, marks.
        Add(list, UI_ItemInfo_Open, () => new Cue().Puff(900, 1700, 0.1, 0, 0.2).Notes(Box, "g5 c6", 0.06, 0.03, 0.35), 0.3);
        Add(list, UI_FacilityCreateReserveItem, () => new Cue().Notes(Wood, "g4 c5", 0.06).Notes(Marimba, "g5", 0, 0.1, 0.4), 0.34);
        Add(list, UI_BuyGemOpenDialog, () => new Cue().Notes(Bells, "g5 d6 g6", 0.08, 0, 0.4), 0.36, 0.3);
        Add(list, UI_Consume_Ruby, () => new Cue().Notes(Bells, "e6 b5", 0.08, 0, 0.45), 0.32, 0.2);
        Add(list, UI_TalkBaseUp, () => new Cue().Puff(400, 900, 0.2, 0, 0.25).Notes(Box, "e5", 0, 0.08, 0.3), 0.26);
        Add(list, UI_TalkBaseDown, () => new Cue().Puff(900, 400, 0.18, 0, 0.25), 0.22);
        Add(list, UI_StartTalkFade, () => new Cue().Puff(300, 1000, 0.5, 0, 0.35), 0.28, 0.2);
        // Counting repeats this quickly, so it has a music box of 0.14 in place of the shared one
        // of 0.32, and an apart of 0.16 that lets one ring out before the next.
        Add(
            list, UI_CoinCountUp, () => new Cue().Notes(Struck.MusicBox(0.14), "e5", 0, 0, 0.3).Notes(Wood, "e6", 0, 0, 0.1),
            0.14, climbs: true, apart: 0.16f);
        Add(list, UI_Item_CheckMark, () => new Cue().Notes(Wood, "c6 g6", 0.05), 0.28);
        Add(list, Facility_TapRecipe, () => new Cue().Notes(Wood, "a5", 0).Notes(Marimba, "a5", 0, 0, 0.3), 0.28);
        // An apart of 0.05 s is shorter than the mew of 0.08, so quick text may start a new one
        // over the old; the culling type set in Make settles that.
        Add(list, UI_Message_Text, () => new Cue().Mew(0.08, [640, 717], [0.3, 0.6]), 0.12, apart: 0.05f);
        // Lasts 0.08 s, and the wood notes of UI_ItemGiving begin at 0.07 to close it, so a longer
        // glide here means a later start there.
        Add(list, UI_Item_Pop, () => new Cue().Glide(480, 1050, 0.08, 0, 0.6), 0.3, climbs: true);
        Add(list, Change_Model_SE_ID, () => new Cue().Puff(700, 2600, 0.3, 0, 0.35).Notes(Bells, "e6 g6 b6", 0.06, 0.14, 0.35), 0.36, 0.3);

        // Something was achieved.
        Add(list, UI_Popup_Achievement, () => new Cue().Notes(Marimba, "g4 c5 e5 g5", 0.07).Notes(Bells, "c6", 0, 0.28, 0.4), 0.42, 0.3);
        Add(list, Effect_Mission_Order, () => new Cue().Notes(Flute, "g5 c6", 0.12, 0, 0.35, 0.14).Notes(Wood, "c5", 0), 0.36, 0.25);
        Add(
            list, Effect_Mission_Achievement,
            () => new Cue().Notes(Marimba, "e5 d5 g5 - c6", 0.09).Notes(Bells, "d6 g6", 0.1, 0.42, 0.35), 0.42, 0.35);
        Add(
            list, RepairMission_Clear,
            () => new Cue().Notes(Harp, "c4 e4 g4 c5 e5 g5", 0.05, 0, 0.6, 0.9).Notes(Bells, "c6 e6", 0.1, 0.3, 0.4), 0.48, 0.35);
        Add(
            list, DailyMission_Complete,
            () => new Cue().Notes(Marimba, "a4 c5 d5 g5", 0.08, 0.04).Notes(Bells, "a5 d6", 0.09, 0.36, 0.35), 0.42, 0.3);
        Add(list, UI_CompletedCollectingMaterial, () => new Cue().Notes(Wood, "c5 e5", 0.07).Notes(Marimba, "g5 c6", 0.08, 0.14), 0.4, 0.2);
        Add(list, JINGLE_LevelUpWindow, () => new Cue().Notes(Harp, "c4 g4 c5 e5", 0.03, 0, 0.6, 1.2), 0.4, 0.35, jingle: true);
        // The wait is part of the clip: nothing sounds before 0.25, then the marimba plays at 0.25
        // and 0.34 and the bell at 0.43.
        Add(
            list, JINGLE_LevelUpIcon, () => new Cue().Notes(Marimba, "g5 c6", 0.09, 0.25).Notes(Bells, "e6", 0, 0.43, 0.3), 0.44,
            0.3, jingle: true, climbs: true);
        // The voices keep different steps and meet only near the end: the flute's eleven places of
        // 0.15 s, dashes included, bring its last note to 1.6, the harp's nine of 0.18 s end at
        // 1.54, and the bells close from 1.7.
        Add(list, Arrival.Jingle, () => new Cue().Notes(Flute, "g5 - c6 g5 a5 - g5 - e5 g5 c6", 0.15, 0.1, 0.4, 0.17)
            .Notes(Harp, "c4 e4 g4 e4 f4 a4 g4 b4 c5", 0.18, 0.1, 0.5, 0.9)
            .Notes(Bells, "c6 e6 g6", 0.08, 1.7, 0.35), 0.46, 0.35, jingle: true);
        Add(list, SE_LevelUpIcon, () => new Cue().Glide(500, 1000, 0.12, 0, 0.4).Notes(Box, "c6", 0, 0.1, 0.4), 0.34, 0.2);
        Add(list, SE_LevelUpSwitchPopup, () => new Cue().Puff(600, 1600, 0.2, 0, 0.3).Notes(Marimba, "e5 a5", 0.08, 0.08), 0.34, 0.2);
        Add(list, UI_OpenTreasureRewardDialog, () => new Cue().Hit(Shaken.Thump, 0, 0.8)
            .Notes(Harp, "g3 d4 g4 b4 d5 g5", 0.045, 0.08, 0.6, 1).Notes(Bells, "b5 d6 g6", 0.09, 0.3, 0.4), 0.5, 0.35);
        Add(
            list, Facility_BuildingCompleteEffect,
            () => new Cue().Puff(500, 2400, 0.6, 0, 0.3).Notes(Bells, "c6 e6 g6 c7", 0.08, 0.1, 0.35), 0.4, 0.35);
        Add(list, LoginBonus_Show, () => new Cue().Notes(Box, "g5 e5 a5 g5 - c6", 0.1, 0, 0.45), 0.38, 0.35);
        Add(list, LoginBonus_ShowItem, () => new Cue().Glide(420, 900, 0.1).Notes(Bells, "e6", 0, 0.08, 0.4), 0.36, 0.2);
        Add(list, Collection_Achievement_Low, () => new Cue().Notes(Marimba, "c5 e5 g5", 0.08), 0.38, 0.25);
        Add(
            list, Collection_Achievement_High,
            () => new Cue().Notes(Box, "c5 d5 g5 a5", 0.1, 0, 0.45).Notes(Bells, "e6", 0, 0.4, 0.3), 0.4, 0.35);

        // The store.
        Add(list, Store_Open, () => new Cue().Notes(Bells, "g6 e6", 0.14, 0, 0.4).Notes(Wood, "g4", 0), 0.36, 0.25);
        Add(list, Store_ItemSelect, () => new Cue().Notes(Wood, "e5", 0).Glide(500, 700, 0.06, 0.01, 0.3), 0.28);
        Add(list, Store_RewardCoin, () => new Cue().Notes(Bells, "b5 e6 b6", 0.06, 0, 0.45), 0.36, 0.2);
        Add(list, Store_RewardToken, () => new Cue().Notes(Box, "d6 a6", 0.07, 0, 0.45), 0.34, 0.25);
        Add(list, Store_RewardTicket, () => new Cue().Puff(1200, 2200, 0.12, 0, 0.3).Notes(Box, "g5 b5 d6", 0.06, 0.06, 0.4), 0.36, 0.25);
        Add(list, Store_RewardTicket_In, () => new Cue().Puff(1500, 900, 0.14, 0, 0.35).Notes(Wood, "d5", 0, 0.1), 0.28);

        // The lottery's drum.
        Add(list, Lottery_Handle, () => new Cue().Notes(Wood, "g4 c5", 0.02).Puff(900, 500, 0.06).Puff(500, 800, 0.16, 0, 0.3), 0.34);
        Add(list, (uint)Lottery_Turn[0], () => new Cue().Notes(Wood, "d5 a4 e5 b4", 0.045, strength: 0.6), 0.34, 0.1);
        Add(list, (uint)Lottery_Turn[1], () => new Cue().Notes(Wood, "a4 e5 g4 d5", 0.04, strength: 0.6), 0.34, 0.1);
        // 1.2 s holds exactly twenty strokes of 0.06. Another length should be a multiple of 0.06
        // as well, or the gap at the seam differs from the others.
        Add(list, Lottery_Roll, () => DrumRoll(1.2), 0.2);
        // A strong beat and a weaker one 0.16 s later; thump and glide of each start together, so
        // shift them as a pair.
        Add(list, Lottery_Heart, () => new Cue().Hit(Shaken.Thump, 0, 0.25)
            .Glide(680, 540, 0.08, 0, 0.5)
            .Hit(Shaken.Thump, 0.16, 0.15)
            .Glide(620, 520, 0.07, 0.16, 0.32), 0.24);
        for (var i = 0; i < Lottery_Cheers.Length; i++)
        {
            // Declared inside the loop so that each factory keeps its own value; i is shared and
            // will have reached the array's length when they run. The first cheer gets 1, the
            // second 1.09, the third 1.18.
            var pitch = 1 + i * 0.09;
            // Cheer scales pitches only, so its three voices enter at 0, 0.07 and 0.13 s whatever
            // the pitch.
            Add(list, (uint)Lottery_Cheers[i], () => Cheer(pitch), 0.3, 0.2);
        }
        Add(list, Lottery_Ball, () => new Cue().Notes(Wood, "c6 - g5 e5", 0.08).Notes(Bells, "c6", 0, 0.3, 0.4), 0.4, 0.2);
        Add(
            list, Lottery_Balls,
            () => new Cue().Notes(Wood, "c6 g5 a5 e5 g5 d5 e5 c5", 0.07).Notes(Bells, "c6 e6", 0.1, 0.56, 0.4), 0.42, 0.2);

        // On the island, farther on.
        Add(
            list, Scene_Building,
            () => new Cue().Notes(Wood, "g4 g4 - c5 g4", 0.14, strength: 0.9).Puff(900, 500, 0.06, 0.28, 0.4).Hit(Shaken.Thump, 0.28, 0.1),
            0.36, 0.2, reach: 30);
        Add(list, Field_Facility_IN, () => new Cue().Puff(400, 900, 0.3, 0, 0.3).Notes(Bells, "e6 c6", 0.1, 0.1, 0.25), 0.32, 0.25);
        Add(
            list, Facility_AutomaticDoor, () => new Cue().Puff(800, 1600, 0.4, 0, 0.4).Notes(Bells, "g5 e5", 0.18, 0.2, 0.25),
            0.36, 0.2, reach: 25);
        Add(list, Facility_SlidingDoor, () => new Cue().Puff(600, 1000, 0.35, 0, 0.4).Notes(Wood, "d5", 0, 0.32), 0.26, 0.1, reach: 14);
        Add(
            list, Facility_GlassDoor, () => new Cue().Puff(600, 900, 0.2, 0, 0.25).Notes(Bells, "d6 a6", 0.05, 0.12, 0.25), 0.36,
            0.2, reach: 25);
        Add(
            list, Facility_NoBellWoodDoor, () => new Cue().Puff(700, 1100, 0.2, 0, 0.22).Notes(Wood, "a4 e5", 0.035, 0.17, 0.5),
            0.22, 0.15, reach: 14);
        Add(
            list, Facility_WoodFenne, () => new Cue().Notes(Wood, "e5 c5", 0.09, strength: 0.8).Puff(900, 500, 0.06, 0, 0.3),
            0.3, 0.1, reach: 14);
        Add(list, Falm_Collect, () => new Cue().Puff(900, 2000, 0.14, 0, 0.4).Glide(420, 860, 0.08, 0.05), 0.36, climbs: true);
        Add(list, OCEANMAP_TAP_ISLAND, () => new Cue().Hit(Shaken.Thump, 0, 0.4).Notes(Marimba, "e5", 0), 0.34, 0.2);
        Add(
            list, OCEANMAP_TAP_WATER_SURFACE,
            () => new Cue().Glide(900, 320, 0.12, 0, 0.5).Glide(500, 1100, 0.1, 0.09, 0.35).Puff(1200, 2600, 0.3, 0.02, 0.2),
            0.34, 0.2);
        Add(list, OCEANMAP_OPEN_LOCK, () => new Cue().Notes(Wood, "c5 c5", 0.08).Notes(Bells, "g5 c6 e6", 0.09, 0.2, 0.4), 0.42, 0.3);
        Add(
            list, OCEANMAP_OPEN_TAP_AREA,
            () => new Cue().Puff(300, 1200, 0.6, 0, 0.35).Notes(Harp, "c4 g4 c5 e5 g5", 0.07, 0.1, 0.5, 1), 0.44, 0.35);
        // The glides lie an octave apart and fall by the same ratio, 196 to 185 and 392 to 370, so
        // they stay one tone; retune both or neither.
        Add(
            list, OCEANMAP_MOVE_SHIP,
            () => new Cue().Puff(420, 700, 0.9, 0, 0.5).Glide(196, 185, 0.7, 0.05, 0.16, 0.02).Glide(392, 370, 0.7, 0.05, 0.22, 0.02),
            0.36, 0.2);
        Add(
            list, OCEANMAP_CLEAR,
            () => new Cue().Notes(Flute, "c5 e5 g5 c6", 0.12, 0, 0.4, 0.16).Notes(Bells, "e6 g6", 0.1, 0.4, 0.35), 0.46, 0.35);

        // Cats, once more.
        Add(
            list, Placement_Mewkin_PlaceDrop_Girl,
            () => new Cue().Glide(700, 420, 0.1, 0, 0.3).Mew(0.22, [820, 940, 780], [0.1, 0.55, 0.8], 0.04), 0.36, 0.1);
        // Keeps the girl's glide length and the mew's start at 0.04, with lower pitches and a
        // slightly longer mew.
        Add(
            list, Placement_Mewkin_PlaceDrop_Boy,
            () => new Cue().Glide(560, 330, 0.1, 0, 0.3).Mew(0.25, [560, 660, 540], [0.1, 0.55, 0.8], 0.04), 0.36, 0.1);
        Add(list, Placement_Mewkin_Placed, () => new Cue().Hit(Shaken.Thump, 0, 0.5).Notes(Marimba, "g5", 0, 0.02, 0.4), 0.34);
        Add(list, RECRUIT_Ballonn_PopSound_LAST, () => new Cue().Glide(380, 1300, 0.12, 0, 0.7).Notes(Bells, "e6", 0, 0.1, 0.3), 0.36, 0.2);
        Add(
            list, Welcome_ClapHands_02,
            () => new Cue().Hit(Shaken.Clap, 0, 0.5).Hit(Shaken.Clap, 0.16).Hit(Shaken.Clap, 0.32, 0.5).Hit(Shaken.Clap, 0.48),
            0.34, 0.2, reach: 25);

        // Spare: their moments have a sound already.
        Add(list, UI_ApplyMore, () => new Cue().Notes(Wood, "g5 c6", 0.06).Notes(Marimba, "c5 g5", 0.06, 0, 0.4), 0.36);
        Add(list, UI_DefaultMessage, () => new Cue().Notes(Box, "e5 g5", 0.09, 0, 0.4), 0.32, 0.2);
        Add(list, Collect_Exp, () => new Cue().Glide(600, 1250, 0.12, 0, 0.4).Notes(Box, "d6", 0, 0.08, 0.35), 0.32, 0.2);
        Add(list, UI_MoveItemBox, () => new Cue().Puff(700, 1500, 0.16, 0, 0.3), 0.24);
        Add(list, UI_ShowItemBox, () => new Cue().Notes(Wood, "c5 g5", 0.07).Puff(600, 1300, 0.14, 0, 0.2), 0.3);
        Add(list, UI_ShowCollectItem, () => new Cue().Glide(500, 900, 0.1).Notes(Box, "g5", 0, 0.06, 0.35), 0.32, 0.2);
        Add(list, Placement_Mewkin_Remove, () => new Cue().Glide(420, 780, 0.1, 0, 0.4), 0.28);
    }

    /// <summary>
    /// For sounds that belong in the resident set; the static Declare by itself leaves resident
    /// alone. The line is passed on so that an entry carries that of its own call and not that of
    /// the forwarding one. The file needs no passing on, as the callers sit in this same file.
    /// </summary>
    void Add(
        ContentList list, uint id, Func<Cue> make, double level, double room = 0, bool jingle = false, float reach = 0,
        bool climbs = false, float apart = 0.1f,
        [CallerLineNumber] int line = 0)
    {
        resident.Add(id);
        Declare(list, id, make, level, room, jingle, reach, climbs, apart, line: line);
    }

    /// <param name="list">Where it is added.</param>
    /// <param name="id">Its number.</param>
    /// <param name="make">Puts it together.</param>
    /// <param name="level">How loud, from 0 to 1.</param>
    /// <param name="room">How much of a small room is around it.</param>
    /// <param name="jingle">The music steps back for it.</param>
    /// <param name="reach">How far it is heard on the island; 0 for a sound of the screen.</param>
    /// <param name="climbs">Played in a row, it goes up.</param>
    /// <param name="apart">Seconds before it may sound again.</param>
    /// <param name="file">Filled by the compiler.</param>
    /// <param name="line">Filled by the compiler.</param>
    internal static void Declare(
        ContentList list, uint id, Func<Cue> make, double level, double room = 0, bool jingle = false, float reach = 0,
        bool climbs = false, float apart = 0.1f,
        [CallerFilePath] string file = "", [CallerLineNumber] int line = 0)
        => list.Add(PathOf(id), () => Make(id, make(), level, room, jingle, reach, climbs, apart), file, line);

    /// <summary>
    /// A reach above 0 switches several settings together: spatial playing, the distance,
    /// averaging, and a limit of 6 instead of 2. At 0 the sound belongs to the screen and
    /// maxDistance falls back to 60. A jingle gets a pitch range of 0, so its tune keeps the pitch
    /// it was written in.
    /// </summary>
    static AudioData Make(
        uint id, Cue cue, double level, double room, bool jingle = false, float reach = 0, bool climbs = false,
        float apart = 0.1f) => new()
        {
            id = id,
            clip = cue.Render(level, room),
            pitchRange = jingle ? 0 : cue.Variation,
            isJingle = jingle,
            climbs = climbs,
            intervalLimit = apart,
            isSpatial = reach > 0,
            maxDistance = reach > 0 ? reach : 60,
            // At the ear, a sound takes the place of the one before it, which may still ring. On the island
            // several make the same one at once, and each a little softer for that.
            cullingType = reach > 0 ? AudioData.CullingType.Averaging : AudioData.CullingType.OverWrite,
            averagingMagnification = 0.5f,
            limitNum = reach > 0 ? 6 : 2,
        };

    /// <summary>
    /// Pads to eight digits: 18 gives se/se_00000018. SoundCheck finds the effects by the leading
    /// se/, so another prefix would drop them from its table.
    /// </summary>
    internal static string PathOf(uint id) => $"se/se_{id:00000000}";

    /// <summary>
    /// Gives a new cue on each call, so the two cloud entries never add to or render the same
    /// object.
    /// </summary>
    static Cue Clouds() => new Cue().Puff(260, 700, 0.75, 0, 0.5).Puff(420, 1100, 0.6, 0.1, 0.3);

    /// <summary>Even strokes that go on without a seam.</summary>
    static Cue DrumRoll(double seconds)
    {
        // Puff and Hit add to this very cue, which is why the loop may ignore what they return.
        var roll = new Cue();
        // The bound lies 0.01 s early because adding up 0.06 is inexact: a stroke landing just
        // under 1.2 would double the first one at the seam. For 1.2 s the strokes start from 0 to
        // 1.14. Their strength swings through one whole sine between 0.2 and 0.4, so it is back
        // near 0.3 where the loop begins again.
        for (var at = 0.0; at < seconds - 0.01; at += 0.06)
            roll.Puff(420, 260, 0.07, at, 0.3 + 0.1 * Math.Sin(at * Math.Tau / seconds), 0.05).Hit(Shaken.Thump, at, 0.12);
        // The last puff starts at 1.14 and lasts 0.07 s, past the end of the loop, so the length
        // has to be set here and not left to the strokes.
        return roll.Until(seconds);
    }

    /// <summary>Three who stand around are glad as well.</summary>
    static Cue Cheer(double pitch)
        => new Cue().Mew(0.5, [520 * pitch, 840 * pitch, 760 * pitch], [0.3, 0.9, 0.5], 0, 0.5)
            .Mew(0.45, [640 * pitch, 960 * pitch, 900 * pitch], [0.3, 1, 0.5], 0.07, 0.4)
            .Mew(0.55, [430 * pitch, 700 * pitch, 640 * pitch], [0.3, 0.9, 0.4], 0.13, 0.4);
}
