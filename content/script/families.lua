-- Effects that all cards of a family share word for word.

---------------------------------------------------------------- Edgeaura and Morvast

function aux.IsWyrm(card) return card:IsMonster() and card:IsRace(RACE_WYRM) end
function aux.IsEdgeauraOrWyrm(card) return card:IsSetCard(0x16B) or aux.IsWyrm(card) end
function aux.MakesGlint() return aux.MakesToken(20001444) end

-- "If this card is used as Synchro Material: you can ...", as the card's second effect.
function aux.AddSynchroMaterialEffect(card, action)
  card:RegisterEffect(Effect.Trigger({
    event = EVENT_USED_AS_MATERIAL, desc = 1, count = 1, key = 2, condition = function() return card:IsReason(REASON_SYNCHRO) end,
  }, action))
end

-- Special summons itself from the hand to a field without effect monsters, and banishes itself from the graveyard for the action.
function aux.AddMorvast(card, action)
  local function hasEffect(m) return m:IsFaceup() and m:IsType(TYPE_EFFECT) end
  card:RegisterEffect(Effect.Ignition({
    range = LOCATION_HAND, count = 1, key = 1, condition = aux.NOT(aux.Exists(hasEffect, LOCATION_MZONE)),
  }, aux.SummonsItself()))
  card:RegisterEffect(Effect.Ignition({range = LOCATION_GRAVE, desc = 1, count = 1, key = 2, cost = aux.BanishSelf}, action))
end

---------------------------------------------------------------- Hexwork

function aux.IsFaceupHexwork(card) return card:IsFaceup() and card:IsSetCard(0x128) end

aux.HasSpellcaster = aux.Exists(function(m) return m:IsFaceup() and m:IsRace(RACE_SPELL_CASTER) end, LOCATION_MZONE)

local function paysForHexwork(card)
  if not card:IsSpell() then return false end
  if card:IsLocation(LOCATION_HAND) then return card:IsDiscardable() end
  return aux.IsFaceupHexwork(card) and card:IsType(TYPE_CONTINUOUS) and not card:IsDisabled() and card:IsAbleToGraveAsCost()
end

-- "Discard 1 Spell"; the family's continuous spells can be sent from the field instead.
aux.HexworkCost = {
  can = aux.Exists(paysForHexwork, LOCATION_HAND | LOCATION_SZONE),
  act = function(_, p)
    local spell = Duel.Select(SELECT_DISCARD, p, paysForHexwork, LOCATION_HAND | LOCATION_SZONE, 0):First()
    if spell:IsLocation(LOCATION_HAND) then Duel.Discard(spell) else Duel.SendToGrave(spell) end
  end,
}

-- Pays with herself and a spell to summon another Hexwork monster from the deck, and banishes herself from the graveyard for the action.
function aux.AddHexworkApprentice(card, action)
  local function isColleague(m) return m:IsSetCard(0x128) and m:IsMonster() and not m:IsCode(card:GetCode()) end
  card:RegisterEffect(Effect.Quick({
    count = 1, key = 1, condition = aux.InMainPhase, cost = aux.Both(aux.HexworkCost, aux.TributeSelf),
  }, aux.Summons(isColleague, LOCATION_DECK)))
  card:RegisterEffect(Effect.Ignition({range = LOCATION_GRAVE, desc = 1, count = 1, key = 2, cost = aux.BanishSelf}, action))
end

local function addHexworkReturn(card, action)
  card:RegisterEffect(Effect.Trigger({
    event = EVENT_PHASE_BEGINS, range = LOCATION_GRAVE, desc = 1, count = 1, key = 1,
    condition = aux.AND(aux.OwnPhase(PHASE_END), aux.Exists(aux.IsFaceupHexwork, LOCATION_MZONE)),
  }, action))
end

-- In one turn it is either activated or returns to the hand.
function aux.AddHexworkSpell(card, action)
  card:RegisterEffect(Effect.Activation({count = 1, countsNegated = true, key = 1}, action))
  addHexworkReturn(card, aux.RecoversItself())
end

-- A continuous spell that returns to the field.
function aux.AddHexworkFixture(card)
  card:RegisterEffect(Effect.Activation{})
  addHexworkReturn(card, {
    category = CATEGORY_ITSELF, possible = function() return card:IsSSetable() end,
    operation = function(e) if e:IsRelated(card) and card:IsSSetable() then Duel.PlaceSpell(card) end end,
  })
end

---------------------------------------------------------------- Aerolance

function aux.HasFullTanks(p) return Duel.Has(Card.IsSpell, p, LOCATION_GRAVE, 0, 3) end

-- Destroys a target in one row of the other player; with three spells in the graveyard it offers a card of the second row too.
function aux.AddAerolanceStrike(card, filter, first, second)
  local function strike(e, p)
    if Duel.Destroy(e:GetTargets()) == 0 then return end
    if aux.HasFullTanks(p) and Duel.Has(aux.CanBeRuined, p, 0, second) and Duel.SelectYesNo(p, aux.Stringid(card:GetCode(), 0)) then
      Duel.Destroy(Duel.Select(SELECT_DESTROY, p, nil, 0, second))
    end
  end
  card:RegisterEffect(Effect.Activation({condition = aux.HasEmptyMainZones, operation = strike}, aux.Destroys(filter, 0, first)))
end

---------------------------------------------------------------- Cinderkin

local INGLENOOK = 1295111

function aux.IsCinderkinLink(m) return m:IsSetCard(0x204) and m:IsType(TYPE_LINK) end

-- It was link summoned with a monster of its own name.
function aux.IsRelinked(m)
  return aux.IsCinderkinLink(m) and m:IsSummonType(REASON_LINK) and m:GetMaterial():Any(function(old) return old:IsOriginalCode(m:GetCode()) end)
end

-- The procedure that the Inglenook grants.
function aux.AddCinderkinRelink(card)
  local function isNook(spell) return spell:IsFaceup() and spell:IsCode(INGLENOOK) and not spell:IsDisabled() end
  aux.AddLinkShortcut(card, function(m) return m:IsCode(card:GetCode()) end, {
    ask = ASK_YES_NO, desc = aux.Stringid(INGLENOOK, 0), count = 1, key = 15, condition = aux.Exists(isNook, LOCATION_SZONE),
  })
end

---------------------------------------------------------------- Tessel

function aux.IsTesselPiece(m) return m:IsRace(RACE_CYBERSE | RACE_MACHINE) and m:IsLevelAbove(1) and m:IsLevelBelow(4) end

---------------------------------------------------------------- Embercrest

function aux.IsEmbercrestMonster(card) return card:IsMonster() and card:IsSetCard(0x1BE) end

-- "If this card is Special Summoned: you can attach 1 such monster from your Graveyard to it."
function aux.AddStoking(card, filter)
  card:RegisterEffect(Effect.Trigger{
    event = EVENT_SPECIAL_SUMMONED, count = 1, key = 1, category = CATEGORY_FROM_GRAVE, possible = aux.Exists(filter, LOCATION_GRAVE),
    operation = function(e, p) if e:IsRelated(card) then Duel.Attach(card, Duel.Select(SELECT_XYZ_MATERIAL, p, filter, LOCATION_GRAVE, 0)) end end,
  })
end

---------------------------------------------------------------- Auralith

function aux.IsAuralith(card) return card:IsSetCard(0xC4) end
function aux.IsAuralithMonster(card) return card:IsMonster() and aux.IsAuralith(card) end
function aux.IsQuellith(card) return card:IsSetCard(0x9E) end
function aux.IsDovecote(card) return card:IsSetCard(0x209) end

-- "If this card is Normal or Pendulum Summoned: you can ..."
function aux.AddAuralithEntrance(card, action)
  card:RegisterEffect(Effect.Trigger({event = EVENT_NORMAL_SUMMONED}, action))
  card:RegisterEffect(Effect.Trigger({event = EVENT_SPECIAL_SUMMONED, condition = aux.WasSummonedBy(REASON_PENDULUM)}, action))
end

-- "If this card is Pendulum Summoned or destroyed: you can add 1 such card from your Deck to your hand", once per turn.
function aux.AddQuellithSearch(card, filter)
  local search = aux.Searches(filter)
  card:RegisterEffect(Effect.Trigger({event = EVENT_SPECIAL_SUMMONED, condition = aux.WasSummonedBy(REASON_PENDULUM), count = 1, key = 1}, search))
  card:RegisterEffect(Effect.Trigger({event = EVENT_DESTROYED, damageStep = true, count = 1, key = 1}, search))
end

---------------------------------------------------------------- Ironronin

function aux.IsIronronin(card) return card:IsSetCard(0x9A) end
function aux.IsIronroninSpare(card) return card:IsSetCard(0x109A) end
function aux.IsSmallIronronin(card) return aux.IsIronronin(card) and card:GetLevel() > 0 and card:IsLevelBelow(4) end
function aux.OtherIronronin(code) return function(card) return aux.IsIronronin(card) and not card:IsCode(code) end end

-- "You can target 1 face-up monster you control; equip this card from your hand to it."
function aux.AddIronroninSpare(card)
  card:RegisterEffect(Effect.Ignition{
    range = LOCATION_HAND, possible = aux.HasSpellZone,
    target = aux.Target(Card.IsFaceup, LOCATION_MZONE, 0, 1, 1, SELECT_EQUIP),
    operation = function(e)
      local bearer = e:GetTargets():First()
      if bearer and bearer:IsFaceup() and e:IsRelated(card) then Duel.Equip(card, bearer) end
    end,
  })
end

---------------------------------------------------------------- Thornvow

function aux.IsThornvowMonster(card) return card:IsMonster() and card:IsSetCard(0x205) end
function aux.IsHarmlessFiend(card) return card:IsRace(RACE_FIEND) and card:IsTextAttack(0) and card:IsTextDefense(0) end
function aux.IsLightFiend(card) return card:IsRace(RACE_FIEND) and card:IsAttribute(ATTRIBUTE_LIGHT) end

-- Cannot be destroyed by battle, spares its player the damage, and inflicts the other monster's attack as damage.
function aux.AddThorns(card)
  card:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_BE_DESTROYED_BY_BATTLE})
  card:RegisterEffect(Effect.Continuous{code = EFFECT_SPARES_ITS_PLAYER})
  card:RegisterEffect(Effect.Watcher{
    event = EVENT_DAMAGE_CALCULATING, any = true, condition = aux.IsFighting,
    operation = function(_, p)
      local foe = aux.FoeOf(card)
      if foe then Duel.Damage(1 - p, foe:GetAttack()) end
    end,
  })
end

---------------------------------------------------------------- Korvath

function aux.IsKorvathMonster(card) return card:IsMonster() and card:IsSetCard(0x2E1) end
function aux.IsKorvathFusion(card) return card:IsFaceupEx() and card:IsType(TYPE_FUSION) and card:IsSetCard(0x2E1) end
function aux.IsScorchveil(card) return not card:IsMonster() and card:IsSetCard(0x15D) end

-- With EVENT_PHASE_BEGINS: "During the End Phase, if your Graveyard holds a Fusion Monster that was sent there this turn".
function aux.EndsTurnOfFallenFusion(e, p)
  return e:GetEventValue() == PHASE_END and Duel.Has(function(m) return m:IsType(TYPE_FUSION) and m:GetTurnID() == Duel.GetTurn() end, p, LOCATION_GRAVE)
end

-- "If this card is Fusion Summoned: you can Fusion Summon 1 Level 8 or lower Fusion Monster with another name", with material as planned.
function aux.AddSecondFusion(card, plan, cost)
  plan.kind, plan.monster = REASON_FUSION, function(m) return m:IsLevelBelow(8) and not m:IsCode(card:GetCode()) end
  local fuse = aux.MaterialSummon(plan)
  card:RegisterEffect(Effect.Trigger{
    event = EVENT_SPECIAL_SUMMONED, count = 1, key = 1, category = fuse.category,
    condition = aux.WasSummonedBy(REASON_FUSION), cost = cost, possible = fuse.can, operation = fuse.act,
  })
end

-- Specterline: a trap that needs a WATER monster, and can be played from the hand beside the pond.
function aux.AddSpecterlineTrap(card, action)
  local function isPond(other) return other:IsFaceup() and other:IsCode(2819435) end
  local function isWater(m) return m:IsFaceup() and m:IsAttribute(ATTRIBUTE_WATER) end
  card:RegisterEffect(Effect.Activation({condition = aux.Exists(isWater, LOCATION_MZONE)}, action))
  card:RegisterEffect(Effect.Continuous{
    code = EFFECT_PLAYED_FROM_HAND, range = LOCATION_HAND, filter = function() return Duel.Has(isPond, card:GetControler(), LOCATION_SZONE) end,
  })
end

-- Creedmark: "if a Fusion, Synchro, Xyz or Link Monster is face-up on the field".
function aux.ExtraMonsterIsOnField(_, p)
  return Duel.Has(function(m) return m:IsFaceup() and m:IsType(TYPES_EXTRA_DECK) end, p, LOCATION_MZONE, LOCATION_MZONE)
end

-- Creedmark: "you cannot Special Summon from the Extra Deck" for the rest of this turn, or for so many turns with this one.
function aux.CloseExtraDeck(player, turns)
  aux.Forbid(player, EFFECT_CANNOT_SPECIAL_SUMMON, function(m) return m:IsLocation(LOCATION_EXTRA) end, {RESET_PHASE + PHASE_END, turns or 1})
end

-- The monster that the Umbravokes name, and the token of the Valorns.
function aux.IsIldreth(m) return m:IsFaceupEx() and m:IsCode(46986414) end
function aux.IsWayfarer(m) return m:IsCode(3285552) end
function aux.HasWayfarer(_, p) return Duel.Has(aux.IsWayfarer, p, LOCATION_MZONE) end

function aux.IsDirgewrightMonster(card) return card:IsMonster() and card:IsSetCard(0x11B) end

-- What the Pallbearers fetch: their own traps, and the Coat That Stood Up.
function aux.IsPallbearerGear(card) return card:IsCode(98827725) or (card:IsTrap() and card:IsSetCard(0x241)) end

-- A Dirgewright's effect, once per turn: for the main phase, or for any time while the Chapel of Rest is there.
function aux.AddDirge(card, entries, action)
  local hasChapel = aux.Exists(function(spell) return spell:IsFaceup() and spell:IsCode(90351981) and not spell:IsDisabled() end, LOCATION_SZONE)
  local function entriesIf(condition)
    local all = {count = 1, key = 1, condition = condition}
    for key, value in pairs(entries) do all[key] = value end
    return all
  end
  card:RegisterEffect(Effect.Ignition(entriesIf(aux.NOT(hasChapel)), action))
  card:RegisterEffect(Effect.Quick(entriesIf(hasChapel), action))
end

function aux.AddDirgeFromGrave(card, entries, action)
  entries.range, entries.cost = LOCATION_GRAVE, aux.BanishSelf
  aux.AddDirge(card, entries, action)
end

function aux.IsRadiantorMonster(card) return card:IsMonster() and card:IsSetCard(0x1E1) end

-- "During your End Phase: send the top 2 cards of your Deck to the Graveyard."
function aux.AddRadiantorToll(card)
  card:RegisterEffect(Effect.Trigger{
    event = EVENT_PHASE_BEGINS, must = true, condition = aux.OwnPhase(PHASE_END), category = CATEGORY_TO_GRAVE | CATEGORY_FROM_DECK,
    operation = function(_, p) aux.Mill(p, 2) end,
  })
end

-- "If this card is sent from your Deck to the Graveyard, or added from your Deck to your hand except by drawing: Special Summon it. During
-- your Standby Phase, if you control no monsters: Special Summon this card from your hand."
function aux.AddRadiantorRiser(card)
  card:RegisterEffect(Effect.Trigger({
    event = {EVENT_SENT_TO_GRAVE, EVENT_SENT_TO_HAND}, must = true, condition = function() return card:IsPreviousLocation(LOCATION_DECK) end,
  }, aux.SummonsItself()))
  card:RegisterEffect(Effect.Trigger({
    event = EVENT_PHASE_BEGINS, range = LOCATION_HAND, must = true,
    condition = aux.AND(aux.OwnPhase(PHASE_STANDBY), function(_, p) return not Duel.Has(nil, p, LOCATION_MZONE, 0, 1) end),
  }, aux.SummonsItself()))
end

function aux.IsGloamrig(card) return card:IsSetCard(0x9D) end

-- A Gloamrig has one action for its flip and one for being sent to the graveyard by an effect, each once per turn.
function aux.AddGloamrigFlip(card, whenFlipped, whenSent)
  card:RegisterEffect(Effect.Trigger({event = EVENT_FLIPPED, count = 1, key = 1}, whenFlipped))
  card:RegisterEffect(Effect.Trigger({event = EVENT_SENT_TO_GRAVE, desc = 1, count = 1, key = 2, condition = aux.MovedByEffect}, whenSent))
end

function aux.IsVeyrn(card) return card:IsMonster() and card:IsSetCard(0x252) end
function aux.IsWindMonster(card) return card:IsMonster() and card:IsAttribute(ATTRIBUTE_WIND) end

-- The whirligigs look for each other as "Level 3 or lower WIND Machine" monsters.
function aux.IsWindToy(card) return aux.IsWindMonster(card) and card:IsRace(RACE_MACHINE) and card:IsLevelBelow(3) end

local COMPANIONS = {[16474916] = 43863925, [43863925] = 16474916, [79858629] = 5352328, [5352328] = 79858629, [37343995] = 16474916}

function aux.IsCloisteria(card) return card:IsSetCard(0x172) end
function aux.IsFaceupCloisteria(card) return card:IsFaceup() and aux.IsCloisteria(card) end
function aux.IsNamedBy(card, sister) return COMPANIONS[sister:GetCode()] ~= nil and card:IsCode(COMPANIONS[sister:GetCode()]) end

-- "To profess" means that one monster, with its materials, becomes a Rank 4 Cloisteria of another name.
function aux.CanProfessAs(xyz, p, sister)
  return aux.IsCloisteria(xyz) and xyz:IsRank(4) and not xyz:IsCode(sister:GetCode())
    and sister:IsFaceup() and sister:IsControler(p) and sister:IsCanBeMaterial() and Duel.CanTakeZone(xyz, p, sister)
end

function aux.ProfessAs(xyz, p, sister)
  Duel.UseAsMaterial(xyz, sister:GetOverlayGroup():Add(sister), REASON_XYZ)
  Duel.SpecialSummon(xyz, p, nil, REASON_XYZ)
end

function aux.CanProfess(sister, p) return Duel.Has(aux.CanProfessAs, p, LOCATION_EXTRA, 0, 1, nil, p, sister) end

function aux.Profess(sister, p)
  local xyz = sister and Duel.Select(SELECT_SPECIAL_SUMMON, p, aux.CanProfessAs, LOCATION_EXTRA, 0, 1, 1, nil, p, sister):First()
  if xyz then aux.ProfessAs(xyz, p, sister) end
end

-- "If this card was Xyz Summoned this turn using a Cloisteria monster".
function aux.IsNewlyProfessed(e)
  local card = e:GetHandler()
  return card:IsSummonType(REASON_XYZ) and card:GetTurnID() == Duel.GetTurn() and card:GetMaterial():Any(aux.IsCloisteria)
end

-- A Cloisteria's bonus beside her companion, and her effect when the other player moves a card out of the graveyard.
function aux.AddSisterEffects(card)
  card:RegisterEffect(Effect.Continuous{
    code = EFFECT_ADD_ATTACK, value = 800, condition = aux.Exists(function(m) return m:IsFaceup() and aux.IsNamedBy(m, card) end, LOCATION_MZONE),
  })
  card:RegisterEffect(Effect.Trigger{
    event = {EVENT_SPECIAL_SUMMONED, EVENT_BANISHED, EVENT_SENT_TO_HAND, EVENT_SENT_TO_DECK}, desc = 1, count = 1, key = 2,
    filter = function(moved, _, p) return moved:IsPreviousLocation(LOCATION_GRAVE) and moved:GetReasonPlayer() ~= p end,
    category = CATEGORY_SPECIAL_SUMMON, possible = function(_, p) return aux.CanProfess(card, p) end,
    operation = function(e, p) if e:IsRelated(card) then aux.Profess(card, p) end end,
  })
end

function aux.IsVeilthorn(card) return card:IsSetCard(0x189) end
function aux.IsFaceupVeilthorn(card) return card:IsFaceup() and aux.IsVeilthorn(card) end

function aux.AllowOnlyXyz(p)
  aux.Forbid(p, EFFECT_CANNOT_SPECIAL_SUMMON, function(m) return m:IsLocation(LOCATION_EXTRA) and not m:IsType(TYPE_XYZ) end)
end

function aux.RaidsExtraDeck()
  return {
    category = CATEGORY_BANISH, possible = aux.Exists(Card.IsAbleToRemove, 0, LOCATION_EXTRA),
    operation = function(_, p) Duel.Banish(Duel.Select(SELECT_BANISH, p, Card.IsAbleToRemove, 0, LOCATION_EXTRA), POS_FACEDOWN) end,
  }
end

-- Summons itself to an empty field, searches for a kind of Veilthorn card, and uses "raid" when it attacks or the other player activates a monster effect.
function aux.AddRaiderEffects(card, kind, raid)
  card:RegisterEffect(Effect.Procedure{range = LOCATION_HAND, condition = aux.HasNoMonsters})
  card:RegisterEffect(Effect.Ignition({desc = 1, count = 1, key = 1}, aux.Searches(aux.AND(aux.IsVeilthorn, kind))))
  card:RegisterEffect(Effect.Trigger({event = EVENT_ATTACK_DECLARED, count = 1, key = 2}, raid))
  card:RegisterEffect(Effect.Quick({
    event = EVENT_CHAINING, count = 1, key = 2, condition = aux.AnswersOpponent(aux.IsMonsterEffect),
  }, raid))
end

-- "You can banish 1 other Veilthorn card from your hand or Graveyard; Special Summon this card from your hand."
function aux.AddVeiledEntry(card)
  card:RegisterEffect(Effect.Ignition({
    range = LOCATION_HAND, count = 1, key = 1, cost = aux.BanishCost(aux.IsVeilthorn, LOCATION_HAND | LOCATION_GRAVE),
  }, aux.SummonsItself()))
end

-- "While you control another such monster, this card cannot be attacked."
function aux.AddShelter(card, filter)
  local isSuch = filter and aux.AND(Card.IsFaceup, filter)
  card:RegisterEffect(Effect.Continuous{
    code = EFFECT_CANNOT_BE_ATTACKED, filter = function(self) return Duel.Has(isSuch, self:GetControler(), LOCATION_MZONE, 0, 1, self) end,
  })
end

function aux.IsFaceupXyz(m) return m:IsFaceup() and m:IsType(TYPE_XYZ) end
function aux.IsBogleap(m) return m:IsSetCard(0x1DE) and m:IsMonster() end

function aux.IsChronofilchMonster(m) return m:IsSetCard(0x217) and m:IsMonster() end
function aux.IsChronofilchXyz(m) return m:IsSetCard(0x217) and aux.IsFaceupXyz(m) end
function aux.ControlsChronofilch(_, p) return Duel.Has(aux.AND(Card.IsFaceup, aux.IsChronofilchMonster), p, LOCATION_MZONE) end

function aux.IsGustmonk(m) return m:IsSetCard(0x214) and m:IsMonster() end

-- A Gustmonk brings another from the hand, and may go back there in its player's end phase.
function aux.AddGustmonk(card)
  card:RegisterEffect(Effect.Trigger({event = EVENT_NORMAL_SUMMONED}, aux.Summons(aux.IsGustmonk, LOCATION_HAND)))
  card:RegisterEffect(Effect.Trigger({
    event = EVENT_PHASE_BEGINS, range = LOCATION_MZONE, desc = 1, category = CATEGORY_TO_HAND, condition = aux.OwnPhase(PHASE_END),
  }, aux.RecoversItself()))
end

function aux.IsArmsheart(m) return m:IsSetCard(0x215) and m:IsMonster() end

-- A weapon equips itself to an xyz monster, which gains attack and the continuous effect with the entries of "gift".
function aux.AddArmsheartWeapon(card, attack, gift)
  card:RegisterEffect(Effect.Ignition{
    range = LOCATION_HAND | LOCATION_MZONE, target = aux.Target(aux.IsFaceupXyz, LOCATION_MZONE, 0, 1, 1, SELECT_EQUIP),
    possible = aux.HasSpellZone,
    operation = function(e)
      local bearer = e:GetTargets():Filter(Card.IsFaceup):First()
      if bearer and e:IsRelated(card) then Duel.Equip(card, bearer) end
    end,
  })
  card:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, value = attack, range = LOCATION_SZONE, targetRange = EQUIPPED})
  card:RegisterEffect(Effect.Continuous({range = LOCATION_SZONE, targetRange = EQUIPPED}, gift))
end

local BEASTCLOCK_STOAT = 78872731
local function isStoat(m) return m:IsCode(BEASTCLOCK_STOAT) end

function aux.IsBeastclock(card) return card:IsSetCard(0x216) end
function aux.IsSmallBeastclock(m) return aux.IsBeastclock(m) and m:IsLevel(4) end
function aux.IsBeastclockXyz(m) return aux.IsBeastclock(m) and aux.IsFaceupXyz(m) end

-- A Beastclock xyz monster goes on top of any other Beastclock once a turn, and has the Stoat's effect while it holds one.
function aux.AddBeastclockHour(card)
  card:EnableReviveLimit()
  aux.AddXyzOverlay(card, function(m) return aux.IsBeastclock(m) and not m:IsCode(card:GetCode()) end, {count = 1, key = 1, ask = ASK_YES_NO, desc = 1})
  card:RegisterEffect(Effect.Ignition({
    desc = aux.Stringid(BEASTCLOCK_STOAT, 1), count = 1, cost = aux.DetachCost(1), condition = function() return card:GetOverlayGroup():Any(isStoat) end,
    operation = function(_, p)
      Duel.SpecialSummon(Duel.Find(aux.CanSummon(isStoat), p, LOCATION_DECK):First() or Group.Of(), p)
      Duel.ShuffleDeck(p)
    end,
  }, aux.Summons(isStoat, LOCATION_DECK)))
end

function aux.IsGrownPallidrake(m) return m:IsLevel(8) and m:IsRace(RACE_DRAGON) and m:IsAttribute(ATTRIBUTE_LIGHT) end
function aux.IsRitualSpell(card) return card:IsSpell() and card:IsType(TYPE_RITUAL) end

-- Wyrlmotes summon themselves and then do "search", or take a ritual spell back: one of the two each turn.
function aux.AddWyrlmote(card, search)
  card:RegisterEffect(Effect.Ignition{
    desc = 0, range = LOCATION_HAND, count = 1, key = 1, category = CATEGORY_SPECIAL_SUMMON | CATEGORY_SEARCH | CATEGORY_FROM_DECK,
    cost = aux.PayLife(1000), possible = aux.CanSummonSelf,
    operation = function(e, p) if aux.SummonSelf(POS_FACEUP_DEFENSE)(e, p) then search(p) end end,
  })
  card:RegisterEffect(Effect.Ignition({desc = 1, count = 1, key = 1}, aux.Recovers(aux.IsRitualSpell)))
end

function aux.IsDuskplume(m) return m:IsSetCard(0x243) end
function aux.IsFaceupDuskplume(m) return m:IsFaceup() and aux.IsDuskplume(m) end

-- Is special summoned from the hand beside a Duskplume of another name.
function aux.AddDuskplumeWay(card)
  local function isCompany(m) return aux.IsFaceupDuskplume(m) and not m:IsCode(card:GetCode()) end
  aux.AddOwnWay(card, function(p) return Duel.Has(isCompany, p, LOCATION_MZONE) end)
end

function aux.IsPike(m) return m:IsSetCard(0x256) and m:IsTuner() end

-- A trigger with these entries that equips a Pikewing tuner from the graveyard to the card.
function aux.AddTakeUpPike(card, entries)
  card:RegisterEffect(Effect.Trigger(entries, {
    category = CATEGORY_FROM_GRAVE, target = aux.Target(aux.IsPike, LOCATION_GRAVE, 0, 1, 1, SELECT_EQUIP),
    possible = aux.HasSpellZone,
    operation = function(e)
      local pike = e:GetTargets():First()
      if pike and e:IsRelated(card) then Duel.Equip(pike, card) end
    end,
  }))
end

-- Quirlish pieces: "If this card is banished: you can pay ... LP; Special Summon it", and then whatever "after" does, which adds the categories of "also".
function aux.AddQuirlishReturn(card, life, desc, after, also)
  card:RegisterEffect(Effect.Trigger({
    event = EVENT_BANISHED, desc = desc, count = 1, key = desc + 1, cost = aux.PayLife(life),
    also = also, operation = function(e, p) if aux.SummonSelf()(e, p) and after then after(e, p) end end,
  }, aux.SummonsItself()))
end

-- Quirlish traps: one of a name each turn, and in the turn it was set for a piece from the field.
function aux.AddQuirlishTrap(card, action)
  local function isPiece(m) return m:IsSetCard(0x1BF) and m:IsFaceup() end
  card:RegisterEffect(Effect.Activation({count = 1, key = 1}, action))
  card:RegisterEffect(Effect.Continuous{code = EFFECT_USABLE_WHEN_SET, cost = aux.BanishCost(isPiece, LOCATION_MZONE)})
end

function aux.IsNormalTrap(card) return card:GetType() == TYPE_TRAP end
function aux.IsMazegild(card) return card:IsSetCard(0x17E) end

-- A Hollowrift dragon comes from the hand by banishing a LIGHT or DARK monster of either graveyard.
function aux.AddHollowriftEntry(card)
  local function isPrey(m) return m:IsMonster() and m:IsAttribute(ATTRIBUTE_LIGHT | ATTRIBUTE_DARK) and m:IsAbleToRemove() end
  card:RegisterEffect(Effect.Quick{
    range = LOCATION_HAND, count = 1, key = 1, category = CATEGORY_BANISH | CATEGORY_FROM_GRAVE | CATEGORY_SPECIAL_SUMMON,
    target = aux.Target(isPrey, LOCATION_GRAVE, LOCATION_GRAVE, 1, 1, SELECT_BANISH), possible = aux.CanSummonSelf,
    operation = function(e, p) if Duel.Banish(e:GetTargets()) > 0 then aux.SummonSelf()(e, p) end end,
  })
end

function aux.IsWeepwater(card) return card:IsSetCard(0x181) end
function aux.IsWeepwaterMonster(card) return card:IsMonster() and aux.IsWeepwater(card) end
function aux.ControlsWeepwater(_, p) return Duel.Has(aux.AND(Card.IsFaceup, aux.IsWeepwater), p, LOCATION_MZONE) end

-- "If this card is sent to the Graveyard by a card effect", once per turn under key 2.
function aux.AddWeepwaterTrigger(card, entries, action)
  entries.event, entries.condition, entries.desc, entries.count, entries.key = EVENT_SENT_TO_GRAVE, aux.MovedByEffect, entries.desc or 1, 1, 2
  card:RegisterEffect(Effect.Trigger(entries, action))
end

function aux.AddWeepwaterFusion(card)
  local fuse = aux.MaterialSummon{kind = REASON_FUSION, own = LOCATION_HAND | LOCATION_MZONE | LOCATION_GRAVE, to = LOCATION_DECK, with = Effect.GetHandler}
  aux.AddWeepwaterTrigger(card, {}, {
    category = fuse.category, possible = fuse.can, operation = fuse.act,
  })
end

function aux.IsFairy(card) return card:IsMonster() and card:IsRace(RACE_FAIRY) end
function aux.IsEarthFairy(card) return aux.IsFairy(card) and card:IsAttribute(ATTRIBUTE_EARTH) end

function aux.IsVoltwyrm(card) return card:IsSetCard(0x11C) end
function aux.IsThunder(card) return card:IsMonster() and card:IsRace(RACE_THUNDER) end
function aux.IsThunderOrDragon(card) return card:IsMonster() and card:IsRace(RACE_THUNDER | RACE_DRAGON) end

-- A Voltwyrm does one of two actions a turn: the first when it discards itself (by the effect that "make" builds), the second when it
-- is banished or sent from the field to the graveyard.
function aux.AddVoltwyrm(card, make, whenDiscarded, whenGone)
  card:RegisterEffect(make({range = LOCATION_HAND, count = 1, key = 1, cost = aux.DiscardSelf}, whenDiscarded))
  card:RegisterEffect(Effect.Trigger({
    event = {EVENT_BANISHED, EVENT_SENT_TO_GRAVE}, desc = 1, count = 1, key = 1,
    condition = function(e) return card:IsLocation(LOCATION_REMOVED) or aux.CameFromField(e) end,
  }, whenGone))
end

-- "If a monster leaves the field by the effect of your Normal Trap": registers the trigger with these entries.
function aux.AddMazegildTrigger(card, entries, action)
  entries.event, entries.count = EVENT_LEFT_FIELD, 1
  entries.filter = function(m, _, p)
    local cause = m:GetReasonCard()
    if cause and m:IsReason(REASON_MATERIAL) then cause = cause:GetReasonCard() end -- what the trap summoned with it names the trap
    return m ~= card and m:IsPreviousLocation(LOCATION_MZONE) and m:IsReason(REASON_EFFECT) and m:GetReasonPlayer() == p and cause and aux.IsNormalTrap(cause)
  end
  card:RegisterEffect(Effect.Trigger(entries, action))
end

-- The staff draws, and may then summon a Fiend or set a card from the hand. The options are the card's texts 2 to 4.
function aux.AddMazegildStaff(card, key)
  local function isFiend(m) return m:IsRace(RACE_FIEND) end
  local function operation(_, p)
    Duel.Draw(p, 1)
    local canSummon, canSet = Duel.Has(aux.CanSummon(isFiend), p, LOCATION_HAND), Duel.Has(aux.CanSet(), p, LOCATION_HAND)
    if not (canSummon or canSet) then return end
    local id = card:GetCode()
    local choice = aux.SelectEffect(p, {canSummon, aux.Stringid(id, 2)}, {canSet, aux.Stringid(id, 3)}, {true, aux.Stringid(id, 4)})
    if choice == 1 then aux.SummonFrom(p, isFiend, LOCATION_HAND) elseif choice == 2 then aux.SetFrom(p, nil, LOCATION_HAND) end
  end
  aux.AddMazegildTrigger(card, {desc = 1, key = key, operation = operation, also = CATEGORY_SPECIAL_SUMMON}, aux.Draws(1))
end

-- Furniture goes to the graveyard with another card to set a trap, and comes back by the action.
function aux.AddMazegildFurniture(card, action)
  card:RegisterEffect(Effect.Quick({
    range = LOCATION_HAND | LOCATION_MZONE, count = 1, key = 1, cost = aux.Both(aux.SendSelf, aux.DiscardCost()),
    times = TIMING_END_PHASE | TIMING_MAIN_PHASE_ENDS | TIMING_ATTACK,
  }, aux.SetsFromDeck(aux.IsMazegild)))
  aux.AddMazegildTrigger(card, {range = LOCATION_GRAVE, desc = 1, key = 2}, action)
end

-- A Fetterless link monster: it link summons with a monster of the other player (by the effect "make" builds from these entries),
-- and gives a Fiend back when it is destroyed.
function aux.AddFetterlessLink(card, make, entries)
  local summon = aux.MaterialSummon{kind = REASON_LINK, only = true}
  local function isPartner(m, e, p) return m:IsFaceup() and summon.can(e, p, Group.Of(card, m)) end
  card:RegisterEffect(make(entries, {
    count = 1, key = 1, category = CATEGORY_SPECIAL_SUMMON, target = aux.Target(isPartner, 0, LOCATION_MZONE, 1, 1, SELECT_FACEUP),
    operation = function(e, p)
      local partner = e:GetTargets():First()
      if partner then summon.act(e, p, Group.Of(card, partner)) end
    end,
  }))
  card:RegisterEffect(Effect.Trigger({
    event = EVENT_DESTROYED, desc = 1, count = 1, key = 2,
  }, aux.Recovers(function(m) return m ~= card and m:IsRace(RACE_FIEND) end)))
end
