-- Mazegild Change of Rooms
local s = GetID()

local ROOMS = LOCATION_HAND | LOCATION_DECK | LOCATION_GRAVE

function s.isResident(m) return m:IsMonster() and aux.IsMazegild(m) end
function s.isFiend(m) return m:IsFaceup() and m:IsRace(RACE_FIEND) end
function s.isMistress(m) return s.isFiend(m) and m:IsLevelAbove(8) end

function s.canBeMoved(card, _, p)
  if card:IsControler(p) then return s.isFiend(card) end
  return Duel.Has(s.isMistress, p, LOCATION_MZONE)
end

function s.swap(_, p)
  if #aux.SummonFrom(p, s.isResident, ROOMS) > 0 then Duel.SendToHand(Duel.Select(SELECT_RETURN_TO_HAND, p, nil, LOCATION_MZONE, 0)) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({count = 1, countsNegated = true, key = 1, operation = s.swap}, aux.Summons(s.isResident, ROOMS)))
  c:RegisterEffect(Effect.Quick({
    range = LOCATION_GRAVE, desc = 1, count = 1, key = 1, cost = aux.BanishSelf,
  }, aux.ReturnsToHand(s.canBeMoved, LOCATION_MZONE, LOCATION_ONFIELD)))
end
