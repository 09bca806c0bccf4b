using System.Numerics;

namespace Noxa.Tests.Map;

public sealed class EpisodeTests : MapRun
{
    [Fact]
    public void AnEpisodeWhoseLayoutIsBrokenHoldsNobodyUp()
    {
        ComeTo(12);
        var broken = Host.Find("Episode3").GetComponent<MapEpisodeAsyncLoader>()!;
        Assert.Equal(MapEpisodeAsyncLoader.State.Unloaded, broken.CurrentState);
        broken.EpisodeJson = """{"levels":{"startingLevel":41,"z":"0.5","pins":[]}}""";
        Map.GlideToLevel(new Level(Levels));
        Host.Wait(4);
        Assert.False(Map.IsBusy);
        Assert.Equal(MapEpisodeAsyncLoader.State.Loaded, broken.CurrentState);
        Assert.True(BottomEdge > broken.Box.Y);
        Assert.Single(Game.Errors, error => error.Contains("episode 3"));
        Game.Errors.Clear();
    }

    [Fact]
    public void EpisodesFarAwayAreTakenDownAndComeAgain()
    {
        ComeTo(5);
        var first = Host.Find("Episode1").GetComponent<MapEpisodeAsyncLoader>()!;
        foreach (var (level, state) in new[] { (60, MapEpisodeAsyncLoader.State.Unloaded), (1, MapEpisodeAsyncLoader.State.Loaded) })
        {
            Map.GlideToLevel(new Level(level));
            Host.Wait(4);
            Assert.Equal(state, first.CurrentState);
            Assert.Equal(state == MapEpisodeAsyncLoader.State.Loaded, EpisodeTextures.instance!.IsMapLoaded(1));
        }
        Assert.Equal(20, first.SceneObject.GetComponentsInChildren<LevelPinConfigurator>().Count);
        Assert.Equal(1, MapState.CurrentEpisodeId);
    }

    [Fact]
    public void LayoutsKeepTheirCommasWhateverTheMachineWrites()
    {
        var data = EpisodeData.Deserialize("""
            {"background":{"x":"0,000000","y":"0,500000","z":"1,000000","scaleX":"0,666667","scaleY":"0,666667","eId":2},
             "levels":{"z":"0,250000","startingLevel":21,"pins":[{"x":"-1,500000","y":" 2,25 "}]},
             "clouds":{"z":"-0,500000","clouds":[{"x":"1,0","y":"2,0","scaleX":"1,5","scaleY":"1,5","rotationZ":"12,0","sprite":"map/cloud-bank"}]},
             "gate":{"gateLevel":40,"gateX":"0,500000","gateY":"1,0E1","gateZ":"0,000000"}}
            """);
        Assert.Equal((2, 21, 40), (data.Id, data.StartingLevel.ToInt(), data.GateLevel.ToInt()));
        Assert.Equal([new Vector3(-1.5f, 2.25f, 0)], data.PinsPositions!);
        Assert.Equal((new Vector3(0.5f, 10, 0), 12), (data.GatePosition, data.Clouds[0].Rotation.Z));
        Assert.Throws<FormatException>(() => EpisodeData.Deserialize("""{"background":{"x":"0.5"}}"""));
    }
}
