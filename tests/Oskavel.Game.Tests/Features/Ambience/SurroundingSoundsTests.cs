using Oskavel.Engine.Audio;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Art;
using Oskavel.Game.Board.Biomes;
using Oskavel.Game.Core;
using Oskavel.Game.Features.Ambience;
using Oskavel.Game.Features.Creatures;
using Oskavel.Game.Tests.Scenes;

namespace Oskavel.Game.Tests.Features.Ambience;

public sealed class SurroundingSoundsTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(1, "Balloon is heated, Barrel organ, Boat chugs, Field is reaped, Gulls call, Sheep bleats")]
    [InlineData(0, "")]
    public void What_lives_on_and_around_the_land_is_heard_unless_a_setting_silences_it(int setting, string heard)
    {
        World world = _game.StartFirstLevel(new StartConditions { Settings = $"\"game_viewport_sounds_enable\": {setting}" });
        SceneObject place = world.Scene.Add("Place");
        BiomeArt art = BiomeArt.Of(BiomeTypes.Standard)!;
        foreach (string name in (string[])["landmark_carousel", "Standard_Production_Field_0", "Standard_Production_Water_0"])
            art.Templates.Covers.Single(cover => cover.Name == name).Create(place);
        BiomeLifeConfig.Of(BiomeTypes.Standard).LifeTypeDatas.Single(life => life.LifeId == "creature_sheep").Prefabs[0].Create(place);
        FlyingDecorManagerConfig decor = ConfigAssets.Get<FlyingDecorManagerConfig>();
        decor.GetDecorPrefab("Gulls")!.Create(place);
        decor.GetDecorPrefab("Balloon")!.Create(place);
        _game.Play(1);

        List<AudioSource> playing = [.. place.GetAllInChildren<AudioSource>().Where(source => source.IsPlaying)];
        string.Join(", ", playing.Select(source => source.Clip!.Name.TrimEnd(' ', '1', '2', '3')).Order()).ShouldBe(heard);
        playing.ShouldAllBe(source => source.IsLooping);
    }
}
