-- Footnote to the Last Row
local s, id = GetID()

function s.isIldreth(m) return m:IsCode(46986414) end

function s.fromHand(e, p)
  local c = e:GetHandler()
  if not e:IsRelated(c) then return end
  if aux.SelectEffect(p, {true, aux.Stringid(id, 2)}, {c:IsCanBeSpecialSummoned(), TEXT_SPECIAL_SUMMON}) == 1 then
    Duel.Discard(c)
    Duel.Recover(p, 1000)
  elseif Duel.SpecialSummon(c, p) > 0 and Duel.Has(s.isIldreth, p, LOCATION_DECK) and Duel.SelectYesNo(p, aux.Stringid(id, 3)) then
    aux.SendFromDeck(p, s.isIldreth)
  end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition{desc = 0, range = LOCATION_HAND, count = 1, key = 1, category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_DECK, operation = s.fromHand})
  c:RegisterEffect(Effect.Ignition({desc = 1, count = 1, key = 2, cost = aux.SendCost(Card.IsSpell, LOCATION_HAND)}, aux.Draws(1)))
end
