namespace ZMatch3;

/// <summary>A goal of the level and a cell whose hit helps it.</summary>
public readonly record struct ItemSpadeTarget(ZLvTarget tt, ZCoordinate co);
