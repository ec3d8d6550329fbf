-- Digging Till Something Moves
local s = GetID()

function s.isSmall(m) return m:IsMonster() and m:IsLevelBelow(4) end

function s.operation(_, p)
  for depth = 1, Duel.CountCards(p, LOCATION_DECK) do
    local dug = Duel.GetTopCards(p, depth)
    local found = dug:Filter(aux.CanSummon(s.isSmall))
    if #found > 0 then
      Duel.RevealTop(p, depth)
      Duel.SpecialSummon(found, p)
      return Duel.SendToGrave(dug:Without(found))
    end
  end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({count = 1, key = 1, operation = s.operation}, aux.Summons(s.isSmall, LOCATION_DECK)))
end
