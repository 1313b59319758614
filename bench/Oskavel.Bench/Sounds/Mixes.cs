/*
 * Plays three scenes of one late game and yields the mixer's output for each as an array of
 * samples. The public Record is an iterator, so a scene runs only when the caller asks for it, and
 * the game is disposed when the enumeration ends. The scenes share that game and depend on their
 * order, as each starts from what the one before left. The private Record does the capturing while
 * it steps the frames.
 */
using System.Numerics;
using Oskavel.Bench.Bounds;
using Oskavel.Engine.Audio;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Art;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core;
using Oskavel.Game.DevTools.Tools.Autoplay;
using Oskavel.Game.Features.Ambience;
using Oskavel.Game.Flow.Sounds;
using Oskavel.Game.Scenes;

namespace Oskavel.Bench.Sounds;

/// <summary>Moments of the whole game, as a player hears them.</summary>
internal static class Mixes
{
    private const float Frame = 1f / 60;

    public static IEnumerable<(string Name, float[] Samples)> Record()
    {
        using var game = new LateGame();
        game.Play(LateGame.Level, turns: 10);
        AutoPlay bot = AutoPlay.Create(new AutoPlaySettings(), GameScene.CreateBotMoves());
        bot.Config.SkillRechargeInterval = 0; // It would watch advertisements, in which the game is silent.
        yield return ("(a level)", Record(game, seconds: 60));
        // The bot has to stop here, or its moves would sound in the scenes that follow.
        bot.StartSafeDestroy();

        game.StartOpenLevel();
        game.Settle();
        game.Manager.AddScoreInWorldPos(Vector3.Zero, 20);
        yield return ("(twenty stars)", Record(game, seconds: 5));

        game.Settle();
        // Without music only the surroundings and effects remain to be heard. The volume is not
        // put back, so a scene added after this one would lack music too.
        SoundConfig.Current.MusicMixerGroup.Decibels = AudioGroup.Silent;
        AddSurroundings(game.World.Scene);
        yield return ("(surroundings)", Record(game, seconds: 60));
    }

    /// <summary>Three of each kind that is heard, spread over the land.</summary>
    private static void AddSurroundings(Scene scene)
    {
        // The three places lie at (0, 0, 0), (4, 0, 3) and (8, 0, 6). Single throws when a cover's
        // name is missing or occurs twice, so a renamed cover ends the run instead of leaving a
        // gap in the sound.
        BiomeArt art = BiomeArt.Of(BiomeTypes.Standard)!;
        FlyingDecorManagerConfig decor = ConfigAssets.Get<FlyingDecorManagerConfig>();
        for (int i = 0; i < 3; i++)
        {
            SceneObject place = scene.Add("Place");
            place.Position = new Vector3(4 * i, 0, 3 * i);
            foreach (string name in (string[])["landmark_carousel", "Standard_Production_Field_0", "Standard_Production_Water_0"])
                art.Templates.Covers.Single(cover => cover.Name == name).Create(place);
            decor.GetDecorPrefab("Gulls")!.Create(place);
            decor.GetDecorPrefab("Balloon")!.Create(place);
        }
    }

    private static float[] Record(LateGame game, float seconds)
    {
        List<float> heard = [];
        // Keep copies the samples, because a span may not be held after the call. It is removed
        // after the last frame, or the next recording would go on filling this list.
        AudioMixer.Current.Mixed += Keep;
        for (float time = 0; time < seconds; time += Frame)
            game.Runtime.Step(Frame);
        AudioMixer.Current.Mixed -= Keep;
        return [.. heard];

        void Keep(ReadOnlySpan<float> samples) => heard.AddRange(samples);
    }
}
