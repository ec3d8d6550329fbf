-- Mazegild Footman with the Candle
local s, id = GetID()

function s.isSpare(card) return aux.IsNormalTrap(card) and (card:IsLocation(LOCATION_HAND) or card:IsFacedown()) end
function s.isColleague(m) return aux.IsMazegild(m) and m:IsMonster() and m:IsLevelBelow(4) and not m:IsCode(id) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({
    count = 1, key = 1, cost = aux.SendCost(s.isSpare, LOCATION_HAND | LOCATION_SZONE),
  }, aux.Summons(s.isColleague, LOCATION_DECK)))
  aux.AddMazegildStaff(c, 2)
end
