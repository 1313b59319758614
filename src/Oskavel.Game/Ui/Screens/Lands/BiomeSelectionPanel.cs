using Oskavel.Engine.App;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Levels.Endless;
using Oskavel.Game.Ui.Screens.StartLevel;
using R3;

namespace Oskavel.Game.Ui.Screens.Lands;

/// <summary>Gives the start popup of an endless land each biome that the player chooses while it is open.</summary>
public sealed class BiomeSelectionPanel : Component
{
    private IDisposable? _choices;

    public required StartLevelPopupContemporary StartLevelPopup { get; init; }

    protected override void OnEnable() =>
        _choices = Runtime.Current.World.Require<LocationsManager>().Biome.Skip(1).Subscribe(StartLevelPopup.SetBiome);

    protected override void OnDisable() => _choices?.Dispose();
}
