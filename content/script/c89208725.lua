-- A Float That Bobs by Itself
local s, id = GetID()

function s.isPond(card) return card:IsCode(2819435) and card:IsSSetable() end

function s.operation(_, p)
  local pond = Duel.Find(s.isPond, p, LOCATION_DECK):First()
  if aux.SelectEffect(p, {true, aux.Stringid(id, 0)}, {pond, aux.Stringid(id, 1)}) == 1 then return Duel.Draw(p, 1) end
  Duel.PlaceSpell(pond)
  Duel.ShuffleDeck(p)
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({desc = 2, operation = s.operation, also = CATEGORY_FROM_DECK}, aux.Draws(1)))
end
