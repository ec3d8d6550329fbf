-- Valorn Call to the Road
local s, id = GetID()

function s.isRoad(card) return card:IsFaceupEx() and card:IsCode(39568067) end

function s.operation(_, p)
  if #aux.SummonTokens(p, id + 1) == 0 or Duel.Has(s.isRoad, p, LOCATION_SZONE) then return end
  local road = Duel.Find(s.isRoad, p, LOCATION_DECK):First()
  if road and road:IsSSetable() and Duel.SelectYesNo(p, aux.Stringid(id, 0)) then
    Duel.PlaceSpell(road)
    Duel.ShuffleDeck(p)
  end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({
    count = 1, key = 1, condition = aux.NOT(aux.HasWayfarer), operation = s.operation, also = CATEGORY_FROM_DECK,
  }, aux.MakesToken(id + 1)))
end
