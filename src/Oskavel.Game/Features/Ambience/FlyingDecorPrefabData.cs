using Newtonsoft.Json;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Game.Art.Recipes;
using Oskavel.Game.Flow;
using Oskavel.Game.Flow.Sounds;

namespace Oskavel.Game.Features.Ambience;

/// <summary>The recipe of one kind of flying decor.</summary>
public sealed class FlyingDecorPrefabData
{
    public string DecorId { get; set; } = "";

    public FlyerRecipe Look { get; set; } = new();

    /// <summary>In world units a second.</summary>
    public FloatRange Speed { get; set; } = 1f;

    /// <summary>The land is at 0. What flies below it never hides a tile or a slot.</summary>
    public FloatRange Height { get; set; } = -2f;

    /// <summary>What is heard where it flies; NONE for silence.</summary>
    public SoundPlacements Sound { get; set; }

    [JsonIgnore]
    public ITemplate<FlyingDecor> Prefab => field ??= new Template<FlyingDecor>(DecorId, root =>
    {
        Look.AddTo(root);
        PlaySoundViewport.AddTo(root, Sound);
        return root.Add(new FlyingDecor { Speed = Speed, Height = Height });
    });
}
