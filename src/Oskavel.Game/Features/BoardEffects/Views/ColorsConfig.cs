using Newtonsoft.Json;
using Oskavel.Engine.Graphics;
using Oskavel.Engine.Numerics;
using Oskavel.Engine.Scenes;
using Oskavel.Engine.Ui;
using Oskavel.Game.Core.Numbers;
using Oskavel.Game.Features.BoardEffects.Looks;

namespace Oskavel.Game.Features.BoardEffects.Views;

/// <summary>The looks of the key groups, in lists of equal length. A group's id wraps around them.</summary>
public sealed class ColorsConfig
{
    public List<Color> Colors { get; set; } = [];

    /// <summary>The names of the keys' icons.</summary>
    public List<string> Keys { get; set; } = [];

    public List<LockIconData> Locks { get; set; } = [];

    [JsonIgnore]
    public IReadOnlyList<ITemplate<MeshRenderer>> KeyPrefabs => field ??= [.. Colors.Select(static (color, index) => ItemTemplates3d.Key(index, color))];

    public Color? GetColor(int groupId) => Colors.Count > 0 ? Colors[IndexOf(groupId)] : null;

    public Sprite? GetKey(int groupId) => Keys.ElementAtOrDefault(IndexOf(groupId)) is { } name ? Sprites.Get(name) : null;

    public LockIconData? GetLock(int groupId) => Locks.ElementAtOrDefault(IndexOf(groupId));

    /// <summary>Gives one image the group's key and another its colour. Without looks for the group, they keep theirs.</summary>
    public void Paint(int groupId, Image key, Image border) => (key.Sprite, border.Color) = (GetKey(groupId) ?? key.Sprite, GetColor(groupId) ?? border.Color);

    private int IndexOf(int groupId) => Colors.Count > 0 ? MathExt.NormalizeCycledIndex(groupId, Colors.Count) : -1;
}
