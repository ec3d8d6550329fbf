-- Duskplume Thatch-Puller
local s = GetID()

function s.operation(_, p)
  for m in Duel.Find(aux.IsFaceupDuskplume, p, LOCATION_MZONE):Each() do aux.Change(m, EFFECT_PIERCES_DEFENSE, 1) end
end

function s.initial_effect(c)
  aux.AddDuskplumeWay(c)
  c:RegisterEffect(Effect.Ignition{count = 1, condition = Duel.HasBattleAhead, operation = s.operation})
end
